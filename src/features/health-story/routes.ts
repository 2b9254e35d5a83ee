import type { Routes } from '../../core/Routes';

export const routes = {
  '/healthstory': async () => (await import('./HealthStoryPage')).HealthStoryPage,
} satisfies Routes;
