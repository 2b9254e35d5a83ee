export { HealthStoryPage } from './HealthStoryPage';
export type { StorySource } from './sources';
