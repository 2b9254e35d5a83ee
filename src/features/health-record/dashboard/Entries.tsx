import { type ComponentProps, Fragment, type ReactNode } from 'react';
import { ViewAllButton } from '../ViewAllButton';
import { Missing } from './Missing';

interface Props<T> extends Pick<ComponentProps<typeof Missing>, 'status'> {
  /** The newest ones; null is none. */
  of: readonly T[] | null;
  row: (entry: T) => ReactNode;
  /** Stands there when there are none. */
  none: ReactNode;
  /** The way to all of them. */
  all?: ComponentProps<typeof ViewAllButton>;
}

/** The newest entries of one kind. */
export function Entries<T>({ of, status, row, none, all }: Props<T>) {
  if (!of) return <Missing status={status}>{none}</Missing>;
  return (
    <>
      {of.map((entry, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: an entry is known by its place
        <Fragment key={index}>{row(entry)}</Fragment>
      ))}
      {all && <ViewAllButton {...all} />}
    </>
  );
}
