import { configuration } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { Page } from '../../kit/Page';
import { DynamicWidgetsPage } from '../feed/views';

/** The feed of the scheme's news. Push messages open this page. */
export const NotificationsPage = () => (
  <Page flush scrolls={false} appBar={<AppBarWidget title="Notifications" />}>
    <DynamicWidgetsPage path={`v5/get/feed/${configuration().scheme}/notificationsFeed`} mode="normal" hasBar />
  </Page>
);
