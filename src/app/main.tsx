import { registerRootComponent } from 'expo';
import { Platform } from 'react-native';
import { onUncaught } from '../core/platform/uncaught';
import { reminders } from '../core/reminders';
import { TempData } from '../core/stores/TempData';
import { waitAtMost } from '../core/utils';
import { whenIdle } from '../core/whenIdle';
import { App } from './App';
import { load } from './load';
import { notice } from './notice';
import { wire } from './wiring';

/** How long a browser goes on showing the colour that its page begins with. In milliseconds. */
const PATIENCE = 300;

/** The program's entry. */
export function main(): void {
  // A browser opens its database while the script goes on. Should it not open, the load says so.
  TempData.get('dateInstalled').catch(() => {});
  onUncaught(notice);
  wire();
  // A browser holds a script up that asks for something before it ends.
  const firstLoad = new Promise((begin) => setTimeout(begin)).then(load);
  const show = () => registerRootComponent(() => <App firstLoad={firstLoad} />);
  // A phone wants its first view at once. In a browser it would look like the empty page, and hold the first one up.
  if (Platform.OS === 'web') void waitAtMost(PATIENCE, firstLoad).then(show);
  else show();
  void firstLoad.then(() => whenIdle(() => reminders.listen()));
}
