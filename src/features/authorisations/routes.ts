import type { Routes } from '../../core/Nav';

export const routes: Routes = {
  authorisations: async () => (await import('./AuthorisationsPage')).AuthorisationsPage,
  '/request-hospital-authorisations': async () =>
    (await import('./hospital/RequestAuthorisationsPage')).RequestAuthorisationsPage,
};
