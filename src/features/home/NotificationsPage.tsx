import { configuration } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { Page } from '../../kit/Page';
import { DynamicWidgetsPage } from '../feed';

export const notificationsFeed = (): string => `v5/get/feed/${configuration().scheme}/notificationsFeed`;

/** The scheme's news, as the product back end lays them out. A push message leads here. */
export function NotificationsPage() {
  return (
    <Page flush scrolls={false} appBar={<AppBarWidget />}>
      <DynamicWidgetsPage path={notificationsFeed()} mode="normal" hasBar />
    </Page>
  );
}
