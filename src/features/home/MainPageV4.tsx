import { DynamicWidgetsPage } from '../feed/views';
import { useNotificationPopup } from '../notifications/views';
import { homeFeed } from './homeFeed';
import { useHomeShown } from './useHomeShown';

/** The home as the scheme describes it under a fixed name. */
export function MainPageV4() {
  useHomeShown();
  useNotificationPopup();
  return <DynamicWidgetsPage path={homeFeed()} mode="normal" />;
}
