import { type ComponentProps, useState } from 'react';
import { StepPage } from '../../../forms/wizard/StepPage';
import { StepTitleWidget } from '../../../forms/wizard/StepTitleWidget';
import type { AddRemoveDependantBloc } from './AddRemoveDependantBloc';
import type { Step } from './steps';

export interface PageProps {
  bloc: AddRemoveDependantBloc;
}

interface Props extends PageProps, Pick<ComponentProps<typeof StepPage>, 'showHelpButton' | 'sends' | 'children'> {
  /** Of the app bar. */
  title?: string;
  step: Step;
  /** What the page asks. */
  heading: string;
  /** Whether the member has done what no answer tells of, such as agreeing to the terms. */
  isReady?: boolean;
}

/** The frame of each page on which something is told of a new dependant. */
export function AddDependantStepPage({
  bloc,
  step,
  heading,
  title = 'Add a dependant',
  isReady = true,
  ...page
}: Props) {
  // The page keeps the number it was opened with, whatever is answered on it.
  const [number] = useState(() => bloc.numberOf(step));
  return (
    <StepPage
      {...page}
      title={title}
      header={<StepTitleWidget step={number} title={heading} />}
      canGoOn={isReady && bloc.validate(step)}
      onNext={() => bloc.next(step.name)}
    />
  );
}
