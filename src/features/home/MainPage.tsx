import type { ComponentType } from 'react';
import { configuration } from '../../core/Variables';
import { DynamicWidgetsPage } from '../feed/views';
import { homeFeed } from './homeFeed';
import { type HomeVersion, homeVersion } from './homeVersion';

/** A home that is only a feed. */
const FeedHome = () => <DynamicWidgetsPage path={homeFeed()} mode="normal" />;

/** Imported lazily, so that only the edition's version is loaded. */
const versions: Record<HomeVersion, () => Promise<ComponentType>> = {
  feed: async () => FeedHome,
  v1: async () => (await import('./MainPageV1')).MainPageV1,
  v2: async () => (await import('./MainPageV2')).loadMainPageV2(),
  v3: async () => (await import('./MainPageV3')).MainPageV3,
  v4: async () => (await import('./MainPageV4')).MainPageV4,
};

export const loadMainPage = (): Promise<ComponentType> => versions[homeVersion(configuration())]();
