import type { Routes } from '../../core/Routes';

export const routes = {
  '/medical-aid': async () => (await import('./SimpleMedicalAidPage')).SimpleMedicalAidPage,
  '/beneficiaries-page': async () => (await import('./BeneficiariesPage')).BeneficiariesPage,
  '/beneficiary-details': async () => (await import('./BeneficiaryDetailsPage')).BeneficiaryDetailsPage,
} satisfies Routes;
