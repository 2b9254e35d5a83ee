import type { Routes } from '../../core/Routes';

export const routes = {
  '/claims': async () => (await import('./ClaimsPage')).ClaimsPage,
  '/new-claim': async () => (await import('./NewClaimV2')).NewClaimV2,
  '/claims-page': async () => (await import('./ClaimsPageV2')).ClaimsPageV2,
  '/dependant-claims-page': async () => (await import('./DependantClaimsPage')).DependantClaimsPage,
  '/add-claim-instruction': async () => (await import('./addClaim')).AddClaimInstructionPage,
} satisfies Routes;
