import type { ReactNode } from 'react';
import { ToggleWidget } from './ToggleWidget';

interface Props {
  /** Undefined until answered. */
  answer: boolean | undefined;
  onChanged: (isYes: boolean) => void;
  /** Shown after a "Yes". */
  children: ReactNode;
}

/** A "Yes" or "No" question. */
export const YesNo = ({ answer, ...question }: Props) => (
  <ToggleWidget kind="box" initialSelection={answer === undefined ? [] : [answer ? 'Yes' : 'No']} {...question} />
);
