import type { Routes } from '../../core/Nav';

export const routes: Routes = {
  '/new-location': async () => (await import('./search/NewLocationWidget')).NewLocationWidget,
};
