import type { ComponentProps } from 'react';
import { StepPage } from '../../../forms/wizard/StepPage';
import { StepTitleWidget } from '../../../forms/wizard/StepTitleWidget';
import { Patient } from '../Patient';
import { hasProcedure, type PageProps } from './RequestAuthorisationsBloc';

export const TITLE = 'Request authorisation';

interface Props extends PageProps, Omit<ComponentProps<typeof StepPage>, 'title' | 'header'> {
  step: number;
  totalSteps?: number;
  /** What the page asks. */
  heading: string;
  description?: string;
}

/** The frame of each page that asks about a stay in hospital. */
export const HospitalStepPage = ({ bloc, step, totalSteps = 10, heading, description, children, ...page }: Props) => (
  <StepPage
    {...page}
    title={TITLE}
    header={<StepTitleWidget step={step} totalSteps={totalSteps} title={heading} subtitle={description} />}
  >
    <Patient code={bloc.getData('dependantCode')} />
    {children}
  </StepPage>
);

/** The same from the diagnosis on. Where a procedure is asked for on a page of its own, these come one later. */
export function LaterStepPage({ step, ...page }: Omit<Props, 'totalSteps'>) {
  const before = hasProcedure(page.bloc.given) ? 1 : 0;
  return <HospitalStepPage {...page} step={step + before} totalSteps={10 + before} />;
}
