import { type ReactNode, useEffect } from 'react';
import { Api } from '../../core/http/Api';
import { Observer, useObserver } from '../../core/Observer';
import { connectivity } from '../../core/platform/connectivity';
import { repeat } from '../../core/platform/lifecycle';
import { getColor } from '../../core/style';
import { BusyOverlay } from './BusyOverlay';
import { OfflineView } from './OfflineView';

const RETEST_EVERY = 4000;
/** The pages that follow each other at a sign-in share one test. */
const LASTS = 4000;

/** Whether the back end can be reached, as every wrapper of the app last heard. */
const connection = new Observer<'untested' | 'reachable' | 'unreachable'>('untested');
let isChecking = false;
let testedAt = Number.NEGATIVE_INFINITY;
/** The connection has changed while it was being tested: the answer may be that of before. */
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
}

/** Shows its content only while the back end can be reached. */
export function ConnectivityWidget({ children, onCancel }: Props) {
  const state = useConnection();
  if (state === 'reachable') return children;
  if (state === 'untested') return <BusyOverlay background={getColor('ConnectivityWidget', 'color1')} />;
  return <OfflineView onDark label="Check connection" onPress={checkAtOnce} onCancel={onCancel} />;
}
