import { configuration } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { Page } from '../../kit/Page';
import { DynamicWidgetsPage } from '../feed/views';

/** The scheme's news, as the product back end lays them out. A push message leads here. */
export const NotificationsPage = () => (
  <Page flush scrolls={false} appBar={<AppBarWidget title="Notifications" />}>
    <DynamicWidgetsPage path={`v5/get/feed/${configuration().scheme}/notificationsFeed`} mode="normal" hasBar />
  </Page>
);
