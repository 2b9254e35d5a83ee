export { HealthStoryBloc } from './HealthStoryBloc';
export type { StoryItem } from './StoryItem';
export type { StorySource } from './sources';
export { storedIds } from './storedIds';
