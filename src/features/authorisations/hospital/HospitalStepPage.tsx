import { type ComponentProps, useState } from 'react';
import { StepPage } from '../../../forms/wizard/StepPage';
import { StepTitleWidget } from '../../../forms/wizard/StepTitleWidget';
import type { PageProps } from './RequestAuthorisationsBloc';

export const TITLE = 'Request authorisation';

interface Props extends Omit<ComponentProps<typeof StepPage>, 'title' | 'header'> {
  step: number;
  totalSteps?: number;
  /** What the page asks. */
  heading: string;
  description?: string;
}

/** The frame of each page that asks about a stay in hospital. */
export const HospitalStepPage = ({ step, totalSteps = 10, heading, description, ...page }: Props) => (
  <StepPage
    {...page}
    title={TITLE}
    header={<StepTitleWidget step={step} totalSteps={totalSteps} title={heading} subtitle={description} />}
  />
);

/** The same from the diagnosis on. A procedure was asked for on a page of its own, so that these come one later. */
export function LaterStepPage({ bloc, step, ...page }: Omit<Props, 'totalSteps'> & PageProps) {
  const [before] = useState(() => (bloc.getData('procedure') ? 1 : 0));
  return <HospitalStepPage {...page} step={step + before} totalSteps={10 + before} />;
}
