import type { Routes } from '../../core/Nav';

export const routes: Routes = {
  '/carescout': async () => (await import('./search/CarescoutPage')).CarescoutPage,
  '/carescout-main': async () => (await import('./search/CarescoutPage')).CarescoutMain,
  '/carescoutbot': async () => (await import('./search/CarescoutBot')).CarescoutBot,
  '/new-location': async () => (await import('./search/NewLocationWidget')).NewLocationWidget,
};
