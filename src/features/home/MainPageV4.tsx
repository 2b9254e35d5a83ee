import { DynamicWidgetsPage } from '../feed/views';
import { useNotificationPopup } from '../notifications/views';
import { homeFeed } from './homeFeed';

/** The home with the scheme's feed. */
export function MainPageV4() {
  useNotificationPopup();
  return <DynamicWidgetsPage path={homeFeed()} mode="normal" />;
}
