import { useState } from 'react';
import { BlocksPage } from '../../../forms/blocks/BlocksPage';
import { TermsWidget } from '../../../forms/blocks/TermsWidget';
import { openConditions } from './ChronicAuthorisationsConditionsPage';

/** For deep links, which open this page without a chosen beneficiary. */
export function ChronicConditionsDisclaimerPage() {
  const [hasAgreed, setHasAgreed] = useState(false);
  return (
    <BlocksPage title="Authorisations" buttonText="Continue" canGoOn={hasAgreed} onNext={() => openConditions(null)}>
      <TermsWidget disclaimer="viewChronicAuthorisation" onChanged={setHasAgreed} />
    </BlocksPage>
  );
}
