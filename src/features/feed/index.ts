export { DynamicFeed, feedPath } from './DynamicFeed';
