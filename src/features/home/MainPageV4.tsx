import { configuration } from '../../core/Variables';
import { DynamicWidgetsPage } from '../feed';
import { HomeBar } from './HomeBar';
import { useHomeShown } from './useHomeShown';
import { useNotificationPopup } from './useNotificationPopup';

/** The home as the scheme describes it under a fixed name. */
export function MainPageV4() {
  useHomeShown();
  useNotificationPopup();
  const path = `v5/get/feed/${configuration().scheme}/nammedMainFeed`;
  return <DynamicWidgetsPage path={path} mode="normal" bar={<HomeBar hasEmergency />} />;
}
