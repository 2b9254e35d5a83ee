export type { StorySource } from './sources';
