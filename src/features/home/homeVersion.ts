import type { Config } from '../../core/config/Config';
import { own } from '../../core/records';

export type HomeVersion = 'feed' | 'v1' | 'v2' | 'v3' | 'v4';

const isNumbered = (name: unknown): name is HomeVersion => /^v[1-4]$/.test(String(name));

/** Which home the edition shows: the one it names, else the one that suits what it has switched on. */
export function homeVersion({ version, webcoreEnabled }: Pick<Config, 'version' | 'webcoreEnabled'>): HomeVersion {
  const named = own(version ?? {}, 'mainPage');
  if (String(named).includes('get/feed')) return 'feed';
  if (isNumbered(named)) return named;
  if (webcoreEnabled) return 'v4';
  return own(version ?? {}, 'vivraEnabled') === true ? 'v2' : 'v1';
}
