import { appStatus } from '../../core/AppStatus';
import { LogUtils } from '../../core/log/LogUtils';
import { Nav } from '../../core/Nav';
import { Observer } from '../../core/Observer';
import { logout } from '../accounts';
import { MainBloc } from './MainBloc';

/** The state of the start. "over" also means that it was cancelled. */
export const startUp = new Observer<'running' | 'failed' | 'over'>('over');
let runs = 0;

/** The sign-in pages close only now, so that they stay visible until the first page is ready. */
function end(outcome: 'failed' | 'over'): void {
  startUp.setValue(outcome);
  Nav.closeDownTo('/');
}

/** Opens the first page, or the home after a sign-in. If this fails, `RoutePage` shows an error. */
export async function start(): Promise<void> {
  runs += 1;
  const run = runs;
  startUp.setValue('running');
  try {
    await MainBloc.instance.init();
    if (run === runs) end('over');
  } catch (error) {
    void LogUtils.log('start', error);
    if (run === runs) end('failed');
  }
}

// Promises of a signed-out member never settle, so a sign-out has to end the start here.
appStatus.listen((status) => {
  if (status === 'isLoggedOut' && startUp.latest === 'running') end('over');
});

/** Cancels the start and signs the member out. */
export async function cancelStart(): Promise<void> {
  runs += 1;
  await logout();
}
