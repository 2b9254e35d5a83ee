import type { Routes } from '../../core/Nav';

export const routes: Routes = {
  '/travel-insurance-terms': async () => (await import('./TravelInsurancePage')).TravelInsurancePage,
};
