import { environment } from '../platform/environment';
import { maskSecrets } from './secrets';

/** A line on the developer's console. Release builds have none. */
export function debug(name: string, line: unknown): void {
  if (!__DEV__ && !environment.isLocalBuild) return;
  const text = typeof line === 'object' && !(line instanceof Error) ? JSON.stringify(line) : String(line);
  // biome-ignore lint/suspicious/noConsole: the one place that writes there
  console.log(`${name}: ${maskSecrets(text)}`);
}
