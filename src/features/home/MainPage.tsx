import type { ComponentType } from 'react';
import { configuration } from '../../core/Variables';
import { type HomeVersion, homeVersion } from './homeVersion';
import { MainPageV1 } from './MainPageV1';
import { usePushMessages } from './usePushMessages';

/** A version that is still being built is stood in for by the first one. */
const versions: Partial<Record<HomeVersion, ComponentType>> = { v1: MainPageV1 };

/** The home, in the version that the edition chose. */
export function MainPage() {
  usePushMessages();
  const Version = versions[homeVersion(configuration())] ?? MainPageV1;
  return <Version />;
}
