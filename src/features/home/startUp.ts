import { appStatus } from '../../core/AppStatus';
import { LogUtils } from '../../core/log/LogUtils';
import { Nav } from '../../core/Nav';
import { Observer } from '../../core/Observer';
import { logout } from '../accounts';
import { MainBloc } from './MainBloc';

/** Where the way to the first page stands: over, too, when it has been given up. */
export const startUp = new Observer<'running' | 'failed' | 'over'>('over');
let runs = 0;

/** The pages on which somebody has signed in stay in sight until the first one can take their place. */
function end(outcome: 'failed' | 'over'): void {
  startUp.setValue(outcome);
  Nav.closeDownTo('/');
}

/** Finds the first page: for whoever has just signed in the home. Should it fail, the page says so. */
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

// What a sign-out has cut off never ends by itself.
appStatus.listen((status) => {
  if (status === 'isLoggedOut' && startUp.latest === 'running') end('over');
});

/** For whoever will not wait for the home any longer. */
export async function giveUpStart(): Promise<void> {
  runs += 1;
  await logout();
}
