import { useState } from 'react';
import { TermsWidget } from '../../../forms/wizard/TermsWidget';
import { type RemovalProps, RemovalStepPage } from './RemovalStepPage';

export function RemoveDependantTermsConditionsPage({ bloc }: RemovalProps) {
  const [hasAgreed, setHasAgreed] = useState(false);
  return (
    <RemovalStepPage
      way={bloc}
      name="terms-and-conditions"
      heading="Do you agree to the terms and conditions?"
      canGoOn={hasAgreed}
    >
      <TermsWidget disclaimer="removeDependant" onChanged={setHasAgreed} />
    </RemovalStepPage>
  );
}
