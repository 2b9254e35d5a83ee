import { useState } from 'react';
import { TermsWidget } from '../../../forms/wizard/TermsWidget';
import { HospitalStepPage } from './HospitalStepPage';
import type { PageProps } from './RequestAuthorisationsBloc';

export function RequestAuthorisationsTermsConditionsPage({ bloc }: PageProps) {
  const [hasAgreed, setHasAgreed] = useState(false);
  return (
    <HospitalStepPage
      bloc={bloc}
      step={2}
      heading="Do you agree to the terms and conditions?"
      buttonText="Next Step"
      canGoOn={hasAgreed}
      onNext={() => bloc.next('request-authorisations-terms-conditions')}
    >
      <TermsWidget disclaimer="requestHospitalAuthorisation" onChanged={setHasAgreed} />
    </HospitalStepPage>
  );
}
