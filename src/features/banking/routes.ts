import type { Routes } from '../../core/Routes';

export const routes = {
  '/bank-details-page': async () => (await import('./BankingDetailsPage')).BankingDetailsPage,
} satisfies Routes;
