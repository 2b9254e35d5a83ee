import type { ReactNode } from 'react';
import { ToggleWidget } from '../../../forms/wizard/ToggleWidget';

interface Props {
  /** Undefined until answered. */
  answer: boolean | undefined;
  onChanged: (isYes: boolean) => void;
  /** Shown after a "Yes". */
  children: ReactNode;
}

export const YesNo = ({ answer, ...question }: Props) => (
  <ToggleWidget kind="box" initialSelection={answer === undefined ? [] : [answer ? 'Yes' : 'No']} {...question} />
);
