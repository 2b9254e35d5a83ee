import type { Routes } from '../../core/Nav';

const locator = async () => (await import('./search/CarescoutPage')).CarescoutPage;

export const routes: Routes = {
  '/carescout': locator,
  '/carescout-main': locator,
  '/new-location': async () => (await import('./search/NewLocationWidget')).NewLocationWidget,
};
