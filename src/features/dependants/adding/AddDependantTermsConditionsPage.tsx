import { useState } from 'react';
import { TermsWidget } from '../../../forms/wizard/TermsWidget';
import { AddDependantStepPage, type PageProps } from './AddDependantStepPage';
import { steps } from './steps';

export function AddDependantTermsConditionsPage({ bloc }: PageProps) {
  const [hasAgreed, setHasAgreed] = useState(false);
  return (
    <AddDependantStepPage
      bloc={bloc}
      step={steps.terms}
      heading="Do you agree to the terms and conditions?"
      isReady={hasAgreed}
    >
      <TermsWidget disclaimer="addDependant" onChanged={setHasAgreed} />
    </AddDependantStepPage>
  );
}
