import { TermsStepPage } from '../../../forms/wizard/TermsStepPage';

export const AddDependantTermsConditionsPage = () => <TermsStepPage disclaimer="addDependant" />;
