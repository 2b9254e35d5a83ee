import { useState } from 'react';
import { StepPage } from '../../forms/wizard/StepPage';
import { TermsWidget } from '../../forms/wizard/TermsWidget';
import type { PageProps } from './TravelInsuranceBloc';

export function TravelInsuranceTermsPage({ bloc }: PageProps) {
  const [hasAgreed, setHasAgreed] = useState(false);
  return (
    <StepPage
      way={bloc}
      name="travel-insurance-terms"
      heading="Do you agree to the terms and conditions?"
      canGoOn={hasAgreed}
    >
      <TermsWidget disclaimer="travelInsurance" onChanged={setHasAgreed} />
    </StepPage>
  );
}
