import type { Routes } from '../../core/Nav';

export { RoutePage } from './RoutePage';

export const routes: Routes = {
  '/home': async () => (await import('./MainPage')).MainPage,
};
