export { DynamicFeed, feedPath } from './DynamicFeed';
export { loadFeedAhead } from './firstFeed';
