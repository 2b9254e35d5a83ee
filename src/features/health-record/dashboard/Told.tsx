import type { ReactNode } from 'react';
import type { Part } from '../../../clients/health-record/summary/Summary';
import { NoDataSection } from '../NoDataSection';

interface Props<T> {
  part: Part<T>;
  /** Says that there is nothing. */
  none: ReactNode;
  children: (told: T) => ReactNode;
}

/** What a source of the record has told. Where it did not answer there may be something: that is never called nothing. */
export function Told<T>({ part, none, children }: Props<T>) {
  if (part === 'not read')
    return <NoDataSection imagePath="error" text="This could not be read. Please try again later." />;
  return part === 'none' ? none : children(part);
}
