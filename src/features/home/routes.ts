import type { Routes } from '../../core/Nav';

export const routes: Routes = {
  '/home': async () => (await import('./MainPage')).MainPage,
};
