import { type ComponentProps, type ReactNode, useEffect, useState } from 'react';
import { Api } from '../../core/http/Api';
import { Observer, useObserver } from '../../core/Observer';
import { connectivity } from '../../core/platform/connectivity';
import { poll } from '../../core/platform/lifecycle';
import { getColor } from '../../core/style';
import { LoadState } from '../Load';
import { BusyOverlay } from './BusyOverlay';
import { OfflineView } from './OfflineView';
import { useStaleContent } from './StaleContent';

const RETEST_EVERY = 4000;
/** One test is valid for this long, so that the pages of a sign-in share it. */
const LASTS = 4000;

/** Shared by all `ConnectivityWidget`s. */
const connection = new Observer<'untested' | 'reachable' | 'unreachable'>('untested');
let isChecking = false;
let testedAt = Number.NEGATIVE_INFINITY;
/** The connection changed during the test, so the result may be stale. */
let hasChanged = false;

export function checkAPIConnection(): void {
  if (isChecking) return;
  isChecking = true;
  hasChanged = false;
  Api.testConnection((isConnected) => {
    isChecking = false;
    testedAt = performance.now();
    connection.setValue(isConnected ? 'reachable' : 'unreachable');
    if (hasChanged) checkAPIConnection();
  });
}

function follow(): void {
  hasChanged = isChecking;
  checkAPIConnection();
}

/** Shows the spinner again, so that the member sees that her tap did something. */
function checkAtOnce(): void {
  connection.setValue('untested');
  checkAPIConnection();
}

/** Whether the back end can be reached. It is tested again when the connection changes, and regularly while offline. */
export function useConnection(): typeof connection.latest {
  const state = useObserver(connection);
  useEffect(() => {
    if (performance.now() - testedAt > LASTS) checkAPIConnection();
    return connectivity.listen(follow);
  }, []);
  useEffect(() => {
    if (state !== 'unreachable') return;
    return poll(checkAPIConnection, RETEST_EVERY);
  }, [state]);
  return state;
}

interface Props extends Pick<ComponentProps<typeof OfflineView>, 'onCancel' | 'onDark'> {
  children: ReactNode;
}

/** Shows its content once the back end can be reached. It stays when the connection is lost, and the page says so. */
export function ConnectivityWidget({ children, onCancel, onDark }: Props) {
  const state = useConnection();
  const [isShown, setShown] = useState(false);
  if (state === 'reachable' && !isShown) setShown(true);
  useStaleContent(isShown && state === 'unreachable' ? 'no connection' : null, checkAPIConnection);
  if (isShown) return children;
  const isTested = state === 'unreachable';
  if (!onDark)
    return <LoadState state={isTested ? 'no connection' : 'loading'} onRetry={checkAtOnce} onCancel={onCancel} />;
  if (isTested) return <OfflineView onDark label="Check connection" onPress={checkAtOnce} />;
  return <BusyOverlay background={getColor('ConnectivityWidget', 'color1')} />;
}
