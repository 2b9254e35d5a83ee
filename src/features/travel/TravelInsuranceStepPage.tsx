import type { ComponentProps } from 'react';
import { StepPage } from '../../forms/wizard/StepPage';
import { StepTitleWidget } from '../../forms/wizard/StepTitleWidget';
import type { TravelInsuranceBloc } from './TravelInsuranceBloc';

export const TITLE = 'Travel Insurance';

export interface PageProps {
  bloc: TravelInsuranceBloc;
}

interface Props extends Omit<ComponentProps<typeof StepPage>, 'title' | 'header'> {
  step: number;
  /** What the page asks. */
  heading: string;
}

/** The frame of each page that asks about a trip. */
export const TravelInsuranceStepPage = ({ step, heading, ...page }: Props) => (
  <StepPage
    buttonText="Next step"
    {...page}
    title={TITLE}
    header={<StepTitleWidget step={step} totalSteps={3} title={heading} />}
  />
);
