export { DynamicFeed, feedPath } from './DynamicFeed';
export { preloadFeed } from './firstFeed';
