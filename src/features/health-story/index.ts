export { HealthStoryBloc } from './HealthStoryBloc';
export type { StoryActions, StoryItem } from './StoryItem';
export type { StorySource } from './sources';
export { storedIds } from './storedIds';
