import { type ComponentProps, Fragment, type ReactNode } from 'react';
import type { Part } from '../../../clients/health-record/summary/Summary';
import { ViewAllButton } from '../ViewAllButton';
import { SummaryPart } from './SummaryPart';

interface Props<T> {
  /** Only the newest entries. */
  of: Part<readonly T[]>;
  row: (entry: T) => ReactNode;
  /** Shown when there are no entries. */
  none: ReactNode;
  /** The button that leads to all entries. */
  all?: ComponentProps<typeof ViewAllButton>;
}

export const Entries = <T,>({ of, row, none, all }: Props<T>) => (
  <SummaryPart part={of} none={none}>
    {(entries) => (
      <>
        {entries.map((entry, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: ids may be missing or repeated
          <Fragment key={index}>{row(entry)}</Fragment>
        ))}
        {all && <ViewAllButton {...all} />}
      </>
    )}
  </SummaryPart>
);
