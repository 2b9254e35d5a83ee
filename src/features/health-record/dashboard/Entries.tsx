import { type ComponentProps, Fragment, type ReactNode } from 'react';
import type { Part } from '../../../clients/health-record/summary/Summary';
import { ViewAllButton } from '../ViewAllButton';
import { Told } from './Told';

interface Props<T> {
  /** The newest ones. */
  of: Part<readonly T[]>;
  row: (entry: T) => ReactNode;
  /** Stands there when there are none. */
  none: ReactNode;
  /** The way to all of them. */
  all?: ComponentProps<typeof ViewAllButton>;
}

/** The newest entries of one kind. */
export const Entries = <T,>({ of, row, none, all }: Props<T>) => (
  <Told part={of} none={none}>
    {(entries) => (
      <>
        {entries.map((entry, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: an entry is known by its place
          <Fragment key={index}>{row(entry)}</Fragment>
        ))}
        {all && <ViewAllButton {...all} />}
      </>
    )}
  </Told>
);
