import { own } from '../../core/records';
import { configuration } from '../../core/Variables';
import { type HomeVersion, homeVersion } from './homeVersion';

const named = (name: string) => () => `v5/get/feed/${configuration().scheme}/${name}`;

const feeds: Partial<Record<HomeVersion, () => string>> = {
  feed: () => String(own(configuration().version ?? {}, 'mainPage')),
  v2: named('mainFeed'),
  v4: named('nammedMainFeed'),
};

/** The path of the home's feed; empty for a home without one. */
export const homeFeed = (): string => feeds[homeVersion(configuration())]?.() ?? '';
