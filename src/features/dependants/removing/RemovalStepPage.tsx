import { StepPage, type StepProps } from '../../../forms/wizard/StepPage';
import type { RemoveDependantBloc, Step } from './RemoveDependantBloc';

export interface RemovalProps {
  bloc: RemoveDependantBloc;
}

interface Props extends StepProps<Step> {
  way: RemoveDependantBloc;
}

/** Each step shows the dependant's name, because cover that ended by mistake is hard to restore. */
export const RemovalStepPage = (page: Props) => <StepPage {...page} description={page.way.getData('name')} />;
