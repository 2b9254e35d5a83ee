import type { ReactNode } from 'react';
import { ToggleWidget } from '../../../forms/wizard/ToggleWidget';

interface Props {
  /** Undefined: not answered yet. */
  answer: boolean | undefined;
  onChanged: (isYes: boolean) => void;
  /** What is asked after a "Yes". */
  children: ReactNode;
}

export const YesNo = ({ answer, ...question }: Props) => (
  <ToggleWidget kind="box" initialSelection={answer === undefined ? [] : [answer ? 'Yes' : 'No']} {...question} />
);
