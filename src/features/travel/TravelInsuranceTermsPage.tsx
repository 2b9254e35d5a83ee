import { TermsStepPage } from '../../forms/wizard/TermsStepPage';

export const TravelInsuranceTermsPage = () => <TermsStepPage disclaimer="travelInsurance" />;
