import { useState } from 'react';
import { Nav, usePage } from '../../core/Nav';
import { Observer } from '../../core/Observer';
import { getString } from '../../core/Variables';
import { StepPage } from '../../forms/wizard/StepPage';
import { StepTitleWidget } from '../../forms/wizard/StepTitleWidget';
import { TermsWidget } from '../../forms/wizard/TermsWidget';
import { LoadingPage } from '../../kit/loading/LoadingPage';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { PurselyBloc } from './PurselyBloc';

/** The terms of the wallet. Whoever accepts them has joined. */
function PurselyTermsPage() {
  const { close } = usePage();
  const [hasAgreed, setHasAgreed] = useState(false);
  const [loading] = useState(() => new Observer<string | null>(null));
  const accept = async () => {
    loading.setValue(getString().loading);
    const isAccepted = await PurselyBloc.saveConsent();
    loading.setValue(null);
    if (isAccepted) close(true);
    else await AlertPage.showFailure('Request not submitted', 'Could not save consent');
  };
  return (
    <LoadingPage observer={loading}>
      <StepPage
        title={PurselyBloc.title}
        header={<StepTitleWidget step={0} title="Do you agree to the terms and conditions?" />}
        canGoOn={hasAgreed}
        onNext={accept}
      >
        <TermsWidget disclaimer="bankingDetails" onChanged={setHasAgreed} />
      </StepPage>
    </LoadingPage>
  );
}

/** Whether the member has accepted them. */
export const acceptTerms = async (): Promise<boolean> =>
  (await Nav.push('/pursely-terms', <PurselyTermsPage />)) === true;
