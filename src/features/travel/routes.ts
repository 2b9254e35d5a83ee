import type { Routes } from '../../core/Routes';

export const routes = {
  '/travel-insurance-terms': async () => (await import('./TravelInsurancePage')).TravelInsurancePage,
} satisfies Routes;
