import { useFields } from '../../../forms/flow/useFields';
import { FormTextBoxWidget } from '../../../forms/wizard/FormTextBoxWidget';
import { LaterStepPage } from './HospitalStepPage';
import type { PageProps } from './RequestAuthorisationsBloc';

const LINES = 8;

export function RequestAuthorisationsAdditionalNotesPage({ bloc }: PageProps) {
  const { text } = useFields(bloc);
  return (
    <LaterStepPage
      bloc={bloc}
      step={9}
      heading="Please provide the below admission/scan details"
      onNext={() => bloc.next('request-authorisations-additional-notes')}
    >
      <FormTextBoxWidget {...text('notes')} label="Additional notes" maxLines={LINES} height={LINES * 23} />
    </LaterStepPage>
  );
}
