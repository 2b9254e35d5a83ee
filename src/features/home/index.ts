import type { Routes } from '../../core/Nav';

export { RoutePage } from './RoutePage';
export { StartErrorPage } from './StartErrorPage';

export const routes: Routes = {
  '/home': async () => (await import('./MainPage')).MainPage,
};
