import type { Routes } from '../../core/Nav';

export const routes: Routes = {
  '/bank-details-page': async () => (await import('./BankingDetailsPage')).BankingDetailsPage,
};
