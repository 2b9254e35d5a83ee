import type { ComponentProps } from 'react';
import { type Load, LoadState, useLoaded } from './Load';
import { Page } from './Page';

type Props<T extends object, Q> = Pick<ComponentProps<typeof Page>, 'appBar' | 'scrolls'> &
  ComponentProps<typeof Load<T, Q>>;

/** A page that loads its rows. Set `scrolls` to false for a long list, which scrolls by itself. */
export function LoadPage<T extends object, Q>({
  appBar,
  scrolls = true,
  from,
  of,
  how,
  children,
  ...waiting
}: Props<T, Q>) {
  const [value, tryAgain] = useLoaded(from, of, how);
  const isMissing = typeof value === 'string';
  return (
    <Page flush appBar={appBar} scrolls={scrolls && !isMissing}>
      {isMissing ? <LoadState state={value} onRetry={tryAgain} {...waiting} /> : children(value)}
    </Page>
  );
}
