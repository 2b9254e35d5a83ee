import type { Routes } from '../../core/Nav';

const locator = async () => (await import('./search/CarescoutPage')).CarescoutPage;

export const routes: Routes = {
  '/carescout': locator,
  '/carescout-main': locator,
  '/carescoutbot': async () => (await import('./search/CarescoutBot')).CarescoutBot,
  '/new-location': async () => (await import('./search/NewLocationWidget')).NewLocationWidget,
};
