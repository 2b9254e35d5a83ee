import { useState } from 'react';
import { TermsWidget } from '../../forms/wizard/TermsWidget';
import { useLoaded } from '../../kit/Load';
import { MedicalAidBloc } from '../member';
import { type PageProps, TravelInsuranceStepPage } from './TravelInsuranceStepPage';

const identify = async () => ({ number: await MedicalAidBloc.instance.identify() });

/** Each visit begins a trip anew. */
export function TravelInsuranceTermsPage({ bloc }: PageProps) {
  const [hasAgreed, setHasAgreed] = useState(false);
  useState(() => bloc.reset());
  // Who she is decides whether she chooses who travels.
  const [who] = useLoaded(identify);
  return (
    <TravelInsuranceStepPage
      step={1}
      heading="Do you agree to the terms and conditions?"
      canGoOn={hasAgreed && who !== 'loading'}
      onNext={() => bloc.next('travel-insurance-terms')}
    >
      <TermsWidget disclaimer="travelInsurance" onChanged={setHasAgreed} />
    </TravelInsuranceStepPage>
  );
}
