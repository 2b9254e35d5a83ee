import { type ComponentProps, type ReactNode, useState } from 'react';
import { TermsWidget } from '../blocks/TermsWidget';
import { StepPage } from './StepPage';

interface Props extends Pick<ComponentProps<typeof TermsWidget>, 'disclaimer'> {
  description?: string;
  buttonText?: string;
  showHelpButton?: boolean;
  /** Above the terms. */
  children?: ReactNode;
}

/** The page of a flow that asks the member to agree to the terms. */
export function TermsStepPage({ disclaimer, children, ...page }: Props) {
  const [hasAgreed, setHasAgreed] = useState(false);
  return (
    <StepPage heading="Do you agree to the terms and conditions?" canGoOn={hasAgreed} {...page}>
      {children}
      <TermsWidget disclaimer={disclaimer} onChanged={setHasAgreed} />
    </StepPage>
  );
}
