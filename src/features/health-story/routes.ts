import type { Routes } from '../../core/Nav';

export const routes: Routes = {
  '/healthstory': async () => (await import('./HealthStoryPage')).HealthStoryPage,
};
