import type { Routes } from '../../core/Nav';

export const routes: Routes = {
  '/login': async () => (await import('./LoginPage')).LoginPage,
};
