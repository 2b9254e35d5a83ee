import { useState } from 'react';
import { TermsWidget } from '../../../forms/wizard/TermsWidget';
import { HospitalStepPage } from './HospitalStepPage';
import type { PageProps } from './RequestAuthorisationsBloc';

export function RequestAuthorisationsTermsConditionsPage({ bloc }: PageProps) {
  const [hasAgreed, setHasAgreed] = useState(false);
  return (
    <HospitalStepPage
      way={bloc}
      name="request-authorisations-terms-conditions"
      heading="Do you agree to the terms and conditions?"
      buttonText="Next Step"
      canGoOn={hasAgreed}
    >
      <TermsWidget disclaimer="requestHospitalAuthorisation" onChanged={setHasAgreed} />
    </HospitalStepPage>
  );
}
