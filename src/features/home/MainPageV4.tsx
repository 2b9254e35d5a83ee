import { DynamicWidgetsPage } from '../feed/views';
import { useNotificationPopup } from '../notifications/views';
import { homeFeed } from './homeFeed';
import { useHomeShown } from './useHomeShown';

/** The home with the scheme's feed. */
export function MainPageV4() {
  useHomeShown();
  useNotificationPopup();
  return <DynamicWidgetsPage path={homeFeed()} mode="normal" />;
}
