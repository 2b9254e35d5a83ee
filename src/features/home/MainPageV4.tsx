import { DynamicWidgetsPage } from '../feed';
import { homeFeed } from './homeFeed';
import { useHomeShown } from './useHomeShown';
import { useNotificationPopup } from './useNotificationPopup';

/** The home as the scheme describes it under a fixed name. */
export function MainPageV4() {
  useHomeShown();
  useNotificationPopup();
  return <DynamicWidgetsPage path={homeFeed()} mode="normal" />;
}
