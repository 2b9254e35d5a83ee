import { useState } from 'react';
import { useBeginning } from '../../forms/flow/useBeginning';
import { TermsWidget } from '../../forms/wizard/TermsWidget';
import { type PageProps, TravelInsuranceStepPage } from './TravelInsuranceStepPage';

export function TravelInsuranceTermsPage({ bloc, isPrincipal }: PageProps & { isPrincipal: boolean }) {
  const [hasAgreed, setHasAgreed] = useState(false);
  useBeginning(bloc, { isPrincipal });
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
