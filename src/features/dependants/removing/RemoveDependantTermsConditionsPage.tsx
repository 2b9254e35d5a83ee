import { useState } from 'react';
import { TermsWidget } from '../../../forms/wizard/TermsWidget';
import { type RemovalProps, RemovalStepPage } from './RemovalStepPage';

export function RemoveDependantTermsConditionsPage({ bloc }: RemovalProps) {
  const [hasAgreed, setHasAgreed] = useState(false);
  return (
    <RemovalStepPage
      bloc={bloc}
      step={1}
      heading="Do you agree to the terms and conditions?"
      canGoOn={hasAgreed}
      onNext={() => bloc.next('terms-and-conditions')}
    >
      <TermsWidget disclaimer="removeDependant" onChanged={setHasAgreed} />
    </RemovalStepPage>
  );
}
