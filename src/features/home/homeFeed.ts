import { own } from '../../core/records';
import { configuration } from '../../core/Variables';
import { type HomeVersion, homeVersion } from './homeVersion';

const named = (name: string) => () => `v5/get/feed/${configuration().scheme}/${name}`;

const feeds: Partial<Record<HomeVersion, () => string>> = {
  feed: () => String(own(configuration().version ?? {}, 'mainPage')),
  v2: named('mainFeed'),
  v4: named('nammedMainFeed'),
};

/** Path of the feed that fills the home; empty for a home that the app draws by itself. */
export const homeFeed = (): string => feeds[homeVersion(configuration())]?.() ?? '';
