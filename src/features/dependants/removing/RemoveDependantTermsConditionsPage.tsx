import type { StepProps } from '../../../forms/flow/Flow';
import { TermsStepPage } from '../../../forms/flow/TermsStepPage';
import type { Removal } from './submitRemoval';

export const RemoveDependantTermsConditionsPage = ({ answers }: StepProps<Removal>) => (
  <TermsStepPage disclaimer="removeDependant" description={answers.name} />
);
