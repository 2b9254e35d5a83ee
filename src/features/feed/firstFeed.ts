import type { KeyMap } from '../../core/records';
import { loadAhead } from '../../kit/Load';
import { DynamicFeed } from './DynamicFeed';

export interface Asked {
  path: string;
  /** Asked beside the usual values, such as the query of a link. */
  data?: KeyMap;
}

/** What a page shows until its feed has been asked for anew. */
export const getFirst = ({ path, data }: Asked) => DynamicFeed.getFirst(path, data);

/** Ends once a page with this feed can open with something to show. */
export const loadFeedAhead = (path: string): Promise<void> => loadAhead(getFirst, { path });
