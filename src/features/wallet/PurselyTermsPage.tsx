import { useState } from 'react';
import { Nav, usePage } from '../../core/Nav';
import { StepPage } from '../../forms/wizard/StepPage';
import { StepTitleWidget } from '../../forms/wizard/StepTitleWidget';
import { TermsWidget } from '../../forms/wizard/TermsWidget';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { PurselyBloc } from './PurselyBloc';

/** The terms of the wallet. Whoever accepts them has joined. */
function PurselyTermsPage() {
  const { close } = usePage();
  const [hasAgreed, setHasAgreed] = useState(false);
  const accept = async () => {
    if (await PurselyBloc.saveConsent()) close(true);
    else await AlertPage.showFailure('Request not submitted', 'Could not save consent');
  };
  return (
    <StepPage
      title={PurselyBloc.title}
      header={<StepTitleWidget step={0} title="Do you agree to the terms and conditions?" />}
      canGoOn={hasAgreed}
      onNext={accept}
    >
      <TermsWidget disclaimer="bankingDetails" onChanged={setHasAgreed} />
    </StepPage>
  );
}

/** Whether the member has accepted them. */
export const acceptTerms = async (): Promise<boolean> =>
  (await Nav.push('/pursely-terms', <PurselyTermsPage />)) === true;
