import { TermsStepPage } from '../../../forms/wizard/TermsStepPage';

export const RequestAuthorisationsTermsConditionsPage = () => (
  <TermsStepPage disclaimer="requestHospitalAuthorisation" buttonText="Next Step" />
);
