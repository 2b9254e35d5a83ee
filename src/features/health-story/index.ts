export { HealthStoryBloc } from './HealthStoryBloc';
export { HealthStoryPage } from './HealthStoryPage';
export type { StoryItem } from './StoryItem';
export type { StorySource } from './sources';
export { storedIds } from './storedIds';
