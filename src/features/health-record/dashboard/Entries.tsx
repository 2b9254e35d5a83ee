import { type ComponentProps, Fragment, type ReactNode } from 'react';
import type { Part } from '../../../clients/health-record/summary/Summary';
import { keysOf } from '../../../kit/lists/RowList';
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
    {(entries) => {
      // By their content, so that an open one stays open: ids may be missing or repeated.
      const keys = keysOf(entries, (entry) => JSON.stringify(entry));
      return (
        <>
          {entries.map((entry, index) => (
            <Fragment key={keys[index]}>{row(entry)}</Fragment>
          ))}
          {all && <ViewAllButton {...all} />}
        </>
      );
    }}
  </SummaryPart>
);
