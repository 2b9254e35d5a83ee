import type { ComponentType } from 'react';
import { basicUserParams } from '../../core/basicUserParams';
import { own } from '../../core/records';
import { configuration } from '../../core/Variables';
import { DynamicWidgetsPage } from '../feed';
import { type HomeVersion, homeVersion } from './homeVersion';
import { MainPageV1 } from './MainPageV1';
import { useHomeShown } from './useHomeShown';
import { usePushMessages } from './usePushMessages';

/** The home as the product back end describes it. */
function FeedHome() {
  const path = String(own(configuration().version ?? {}, 'mainPage'));
  return <DynamicWidgetsPage path={path} data={basicUserParams()} mode="normal" />;
}

/** A version that is still being built is stood in for by the first one. */
const versions: Partial<Record<HomeVersion, ComponentType>> = { feed: FeedHome, v1: MainPageV1 };

/** The home, in the version that the edition chose. */
export function MainPage() {
  usePushMessages();
  useHomeShown();
  const Version = versions[homeVersion(configuration())] ?? MainPageV1;
  return <Version />;
}
