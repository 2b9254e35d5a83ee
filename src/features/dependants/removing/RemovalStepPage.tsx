import { StepPage, type StepProps } from '../../../forms/wizard/StepPage';
import type { RemoveDependantBloc, Step } from './RemoveDependantBloc';

export interface RemovalProps {
  bloc: RemoveDependantBloc;
}

interface Props extends StepProps<Step> {
  way: RemoveDependantBloc;
}

/** A page that asks about a removal. Each says of whom: cover that ended by mistake is hard to mend. */
export const RemovalStepPage = (page: Props) => <StepPage {...page} description={page.way.getData('name')} />;
