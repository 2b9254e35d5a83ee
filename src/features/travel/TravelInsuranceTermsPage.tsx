import { useState } from 'react';
import { TermsWidget } from '../../forms/wizard/TermsWidget';
import { type PageProps, TravelInsuranceStepPage } from './TravelInsuranceStepPage';

export function TravelInsuranceTermsPage({ bloc }: PageProps) {
  const [hasAgreed, setHasAgreed] = useState(false);
  return (
    <TravelInsuranceStepPage
      step={1}
      heading="Do you agree to the terms and conditions?"
      canGoOn={hasAgreed}
      onNext={() => bloc.next('travel-insurance-terms')}
    >
      <TermsWidget disclaimer="travelInsurance" onChanged={setHasAgreed} />
    </TravelInsuranceStepPage>
  );
}
