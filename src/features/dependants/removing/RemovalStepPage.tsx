import type { ComponentProps } from 'react';
import { StepPage } from '../../../forms/wizard/StepPage';
import { StepTitleWidget } from '../../../forms/wizard/StepTitleWidget';
import type { RemoveDependantBloc } from './RemoveDependantBloc';

export interface RemovalProps {
  bloc: RemoveDependantBloc;
}

interface Props extends RemovalProps, Omit<ComponentProps<typeof StepPage>, 'title' | 'header'> {
  step: number;
  /** What the page asks. */
  heading: string;
}

/** The frame of each page that asks about a removal. It says of whom: cover that ended by mistake is hard to mend. */
export const RemovalStepPage = ({ bloc, step, heading, ...page }: Props) => (
  <StepPage
    {...page}
    title="Remove depandant"
    header={<StepTitleWidget step={step} totalSteps={3} title={heading} subtitle={bloc.getData('name')} />}
  />
);
