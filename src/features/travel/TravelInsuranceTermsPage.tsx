import { TermsStepPage } from '../../forms/flow/TermsStepPage';

export const TravelInsuranceTermsPage = () => <TermsStepPage disclaimer="travelInsurance" />;
