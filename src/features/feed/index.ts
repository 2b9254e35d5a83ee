export { DynamicFeed, feedPath } from './DynamicFeed';
export { DynamicWidgetsPage } from './DynamicWidgetsPage';
export { openFeedPage } from './openFeedPage';
