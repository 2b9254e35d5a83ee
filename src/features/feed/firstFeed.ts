import type { KeyMap } from '../../core/records';
import { preload } from '../../kit/Load';
import { DynamicFeed } from './DynamicFeed';

export interface Asked {
  path: string;
  /** Extra parameters, such as the query of a link. */
  data?: KeyMap;
}

/** What a page shows until its feed is loaded. */
export const getFirst = ({ path, data }: Asked) => DynamicFeed.getFirst(path, data);

/** Preloads a feed, so that its page opens without a skeleton. */
export const preloadFeed = (path: string): Promise<void> => preload(getFirst, { path });
