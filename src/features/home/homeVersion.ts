import type { Config } from '../../core/config/Config';
import { own } from '../../core/records';

export type HomeVersion = 'feed' | 'v1' | 'v2' | 'v3' | 'v4';

const isNumbered = (name: unknown): name is HomeVersion => /^v[1-4]$/.test(String(name));

type Switches = Pick<Config, 'version' | 'webcoreEnabled' | 'vivraEnabled'>;

/** The version that the edition names, otherwise the one that fits its switches. */
export function homeVersion({ version, webcoreEnabled, vivraEnabled }: Switches): HomeVersion {
  const named = own(version ?? {}, 'mainPage');
  if (String(named).includes('get/feed')) return 'feed';
  if (isNumbered(named)) return named;
  if (webcoreEnabled) return 'v4';
  return vivraEnabled ? 'v2' : 'v1';
}
