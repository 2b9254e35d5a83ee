import { registerRootComponent } from 'expo';
import { Platform } from 'react-native';
import { onUncaught } from '../core/platform/uncaught';
import { reminders } from '../core/reminders';
import { TempData } from '../core/stores/TempData';
import { waitAtMost } from '../core/utils';
import { whenIdle } from '../core/whenIdle';
import { App } from './App';
import { load } from './load';
import { reportUncaught } from './reportUncaught';
import { wire } from './wiring';

/** How long a browser keeps the plain coloured page before it shows the splash screen, in milliseconds. */
const TIMEOUT = 300;

export function main(): void {
  // Opens the browser's database early, in parallel to the script. `load` reports a failure.
  TempData.get('dateInstalled').catch(() => {});
  onUncaught(reportUncaught);
  wire();
  // Deferred: a request made while the script still runs would slow the script down in a browser.
  const firstLoad = new Promise((begin) => setTimeout(begin)).then(load);
  const show = () => registerRootComponent(() => <App firstLoad={firstLoad} />);
  // Phones need their first view at once. A browser would only repaint the same empty page, and load later.
  if (Platform.OS === 'web') void waitAtMost(TIMEOUT, firstLoad).then(show);
  else show();
  void firstLoad.then(() => whenIdle(() => reminders.listen()));
}
