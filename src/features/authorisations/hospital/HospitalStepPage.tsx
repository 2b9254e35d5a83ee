import { StepPage, type StepProps } from '../../../forms/wizard/StepPage';
import { Patient } from '../Patient';
import type { RequestAuthorisationsBloc, Step } from './RequestAuthorisationsBloc';

interface Props extends StepProps<Step> {
  way: RequestAuthorisationsBloc;
}

export const HospitalStepPage = ({ children, ...page }: Props) => (
  <StepPage {...page}>
    <Patient code={page.way.getData('dependantCode')} />
    {children}
  </StepPage>
);
