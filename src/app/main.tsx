import { registerRootComponent } from 'expo';
import { onUncaught } from '../core/platform/uncaught';
import { TempData } from '../core/stores/TempData';
import { App } from './App';
import { load } from './load';
import { notice } from './notice';
import { wire } from './wiring';

/** The program's entry. */
export function main(): void {
  // A browser opens its database while the script goes on. Should it not open, the load says so.
  TempData.get('dateInstalled').catch(() => {});
  onUncaught(notice);
  wire();
  // The answers come while the first view is drawn. A browser holds a script up that asks for something before it ends.
  const firstLoad = new Promise((begin) => setTimeout(begin)).then(load);
  registerRootComponent(() => <App firstLoad={firstLoad} />);
}
