import type { ReactNode } from 'react';
import type { Part } from '../../../clients/health-record/summary/Summary';
import { NoDataSection } from '../NoDataSection';

interface Props<T> {
  part: Part<T>;
  /** Shown when the source has no data. */
  none: ReactNode;
  children: (told: T) => ReactNode;
}

/**
 * Shows one part of the summary. A source that did not answer may still have data, so it gets an error, not the empty state.
 */
export function SummaryPart<T>({ part, none, children }: Props<T>) {
  if (part === 'not read')
    return <NoDataSection imagePath="error" text="This could not be read. Please try again later." />;
  return part === 'none' ? none : children(part);
}
