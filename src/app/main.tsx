import { registerRootComponent } from 'expo';
import { cloud } from '../core/platform/cloud';
import { onUncaught } from '../core/platform/uncaught';
import { App } from './App';
import { load } from './load';
import { wire } from './wiring';

/** The program's entry. Whatever goes wrong later without anyone's notice ends in the crash report. */
export function main(): void {
  onUncaught((error, severity) => void cloud.recordError(error, severity));
  wire();
  // Begun before the first view is drawn: the answers come in the meantime.
  const firstLoad = load();
  registerRootComponent(() => <App firstLoad={firstLoad} />);
}
