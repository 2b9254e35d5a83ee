import { type ReactNode, useEffect, useState } from 'react';
import { Api } from '../../core/http/Api';
import { Observer, useObserver } from '../../core/Observer';
import { connectivity } from '../../core/platform/connectivity';
import { repeat } from '../../core/platform/lifecycle';
import { getColor } from '../../core/style';
import { LoadState } from '../Load';
import { BusyOverlay } from './BusyOverlay';
import { OfflineView } from './OfflineView';
import { useOldContent } from './OldContent';

const RETEST_EVERY = 4000;
/** The pages that follow each other at a sign-in share one test. */
const LASTS = 4000;

/** Whether the back end can be reached, as every wrapper of the app last heard. */
const connection = new Observer<'untested' | 'reachable' | 'unreachable'>('untested');
let isChecking = false;
let testedAt = Number.NEGATIVE_INFINITY;
/** The connection has changed while it was being tested: the answer may tell of the earlier one. */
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

/** The busy view tells the member that the button did something. */
function checkAtOnce(): void {
  connection.setValue('untested');
  checkAPIConnection();
}

/** Whether the back end can be reached: tested anew with each change of the connection, and until it can. */
export function useConnection(): typeof connection.latest {
  const state = useObserver(connection);
  useEffect(() => {
    if (performance.now() - testedAt > LASTS) checkAPIConnection();
    return connectivity.listen(follow);
  }, []);
  useEffect(() => {
    if (state !== 'unreachable') return;
    return repeat(checkAPIConnection, RETEST_EVERY);
  }, [state]);
  return state;
}

interface Props {
  children: ReactNode;
  /** Gives the offline view a second button, for pages that one can leave. */
  onCancel?: () => void;
  /** In a place of a dark colour, such as the band of the home. */
  onDark?: boolean;
}

/** Shows its content once the back end can be reached. It then stays, and the page says when the connection is lost. */
export function ConnectivityWidget({ children, onCancel, onDark }: Props) {
  const state = useConnection();
  const [isShown, setShown] = useState(false);
  if (state === 'reachable' && !isShown) setShown(true);
  useOldContent(isShown && state === 'unreachable' ? 'no connection' : null, checkAPIConnection);
  if (isShown) return children;
  const isTested = state === 'unreachable';
  if (!onDark)
    return <LoadState state={isTested ? 'no connection' : 'loading'} onRetry={checkAtOnce} onCancel={onCancel} />;
  if (isTested) return <OfflineView onDark label="Check connection" onPress={checkAtOnce} />;
  return <BusyOverlay background={getColor('ConnectivityWidget', 'color1')} />;
}
