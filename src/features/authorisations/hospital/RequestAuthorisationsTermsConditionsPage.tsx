import { TermsStepPage } from '../../../forms/flow/TermsStepPage';

export const RequestAuthorisationsTermsConditionsPage = () => (
  <TermsStepPage disclaimer="requestHospitalAuthorisation" buttonText="Next Step" />
);
