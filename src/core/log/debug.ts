import { environment } from '../platform/environment';
import { maskSecrets } from './secrets';

/** Writes to the developer's console. Release builds write nothing. */
export function debug(name: string, line: unknown): void {
  if (!__DEV__ && !environment.isLocalBuild) return;
  const text = typeof line === 'object' && !(line instanceof Error) ? JSON.stringify(line) : String(line);
  // biome-ignore lint/suspicious/noConsole: the one place that writes there
  console.log(`${name}: ${maskSecrets(text)}`);
}
