import { inviteDoctor } from '../../../clients/legacy/inviteDoctor';
import { logData } from '../../../core/log/usageLog';
import { usePage } from '../../../core/Nav';
import { getColor } from '../../../core/style';
import { getString } from '../../../core/Variables';
import type { Answers } from '../../../forms/checkFields';
import { RequestKind } from '../../../forms/flow/RequestKind';
import { useSubmit } from '../../../forms/flow/useSubmit';
import { formTables } from '../../../forms/formTables';
import { useDraft } from '../../../forms/useDraft';
import { WizardPage } from '../../../forms/wizard/WizardPage';
import { AppBarWidget } from '../../../kit/AppBarWidget';
import { LoadingPage } from '../../../kit/loading/LoadingPage';
import { Page } from '../../../kit/Page';
import { AlertPage } from '../../../kit/prompts/AlertPage';

const PATH = '/doctor-invite';
const doctorInvite = new RequestKind<Answers>('doctor invite', inviteDoctor);

/** Invites the member's own doctor to the app. */
export function DoctorInviteWidget({ initialValues }: { initialValues?: Answers }) {
  const { close } = usePage();
  const text = getString();
  const { task, send } = useSubmit(doctorInvite, { refusal: text.tryAgain, text: text.loading });
  const { draft, keep, forget, formKey, draftNotice } = useDraft<Answers>('doctor invite', initialValues ?? {});
  const invite = async (doctor: Answers) => {
    keep(doctor);
    if (!(await send(doctor))) return;
    forget();
    void logData(PATH, PATH);
    void AlertPage.show(text.inviteYourDoctor, text.thankYouForTheReferral, [text.sure], { success: true });
    close();
  };
  return (
    <LoadingPage task={task}>
      <Page
        isForm
        appBar={
          <AppBarWidget title={text.inviteYourDoctor} backgroundColor={getColor('DoctorInviteWidget', 'color1')} />
        }
      >
        {draftNotice}
        <WizardPage
          key={formKey}
          pages={[
            { title: text.inviteYourDoctor, description: text.doctorDetails, forms: formTables().doctorInviteFields },
          ]}
          initialValues={draft}
          callback={invite}
        />
      </Page>
    </LoadingPage>
  );
}
