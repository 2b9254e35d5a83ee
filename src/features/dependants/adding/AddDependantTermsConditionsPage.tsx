import { TermsStepPage } from '../../../forms/flow/TermsStepPage';

export const AddDependantTermsConditionsPage = () => <TermsStepPage disclaimer="addDependant" />;
