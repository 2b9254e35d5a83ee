import { StepPage, type StepProps } from '../../../forms/wizard/StepPage';
import type { AddRemoveDependantBloc } from './AddRemoveDependantBloc';
import type { Step, StepName } from './steps';

export interface PageProps {
  bloc: AddRemoveDependantBloc;
}

interface Props extends PageProps, Omit<StepProps<StepName>, 'way' | 'name' | 'canGoOn'> {
  step: Step;
  /** For conditions that are not among the answers, such as agreeing to the terms. */
  isReady?: boolean;
}

export const AddDependantStepPage = ({ bloc, step, isReady = true, ...page }: Props) => (
  <StepPage {...page} way={bloc} name={step.name} canGoOn={isReady && bloc.validate(step)} />
);
