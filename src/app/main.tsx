import { registerRootComponent } from 'expo';
import { cloud } from '../core/platform/cloud';
import { onUncaught } from '../core/platform/uncaught';
import { TempData } from '../core/stores/TempData';
import { App } from './App';
import { load } from './load';
import { wire } from './wiring';

/** The program's entry. Whatever goes wrong later without anyone's notice ends in the crash report. */
export function main(): void {
  // A browser opens its database while the script goes on. Should it not open, the load says so.
  TempData.get('dateInstalled').catch(() => {});
  onUncaught((error) => cloud.recordError(error, 'non-fatal'));
  wire();
  // The answers come while the first view is drawn. A browser holds a script up that asks for something before it ends.
  const firstLoad = new Promise((begin) => setTimeout(begin)).then(load);
  registerRootComponent(() => <App firstLoad={firstLoad} />);
}
