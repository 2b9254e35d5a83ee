import type { Routes } from '../../core/Nav';

export const routes = {
  '/healthstory': async () => (await import('./HealthStoryPage')).HealthStoryPage,
} satisfies Routes;
