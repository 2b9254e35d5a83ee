import type { Routes } from '../../core/Nav';

export const routes = {
  '/travel-insurance-terms': async () => (await import('./TravelInsurancePage')).TravelInsurancePage,
} satisfies Routes;
