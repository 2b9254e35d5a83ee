import type { Routes } from '../../core/Nav';

export const routes = {
  '/bank-details-page': async () => (await import('./BankingDetailsPage')).BankingDetailsPage,
} satisfies Routes;
