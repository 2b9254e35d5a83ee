import { useState } from 'react';
import { type Asking, Nav, usePage } from '../../core/Nav';
import { BlocksPage } from '../../forms/blocks/BlocksPage';
import { StepTitleWidget } from '../../forms/blocks/StepTitleWidget';
import { TermsWidget } from '../../forms/blocks/TermsWidget';
import { useSubmit } from '../../forms/flow/useSubmit';
import { LoadingPage } from '../../kit/loading/LoadingPage';
import { PurselyBloc, walletConsent } from './PurselyBloc';

const TERMS = '/pursely-terms' as Asking<boolean>;

/** Accepting the terms joins the wallet. */
function PurselyTermsPage() {
  const { close } = usePage(TERMS);
  const [hasAgreed, setHasAgreed] = useState(false);
  const { task, send } = useSubmit(walletConsent, { accepted: 'Consent saved' });
  const accept = async () => {
    if (await send({ what: 'consent to the wallet' })) close(true);
  };
  return (
    <LoadingPage task={task}>
      <BlocksPage
        title={PurselyBloc.title}
        header={<StepTitleWidget step={0} title="Do you agree to the terms and conditions?" />}
        sends
        buttonText="Next step"
        canGoOn={hasAgreed}
        onNext={accept}
      >
        <TermsWidget disclaimer="bankingDetails" onChanged={setHasAgreed} />
      </BlocksPage>
    </LoadingPage>
  );
}

/** Returns whether the member has accepted the terms. */
export const acceptTerms = async (): Promise<boolean> => (await Nav.push(TERMS, <PurselyTermsPage />)) ?? false;
