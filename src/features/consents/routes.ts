import type { Routes } from '../../core/Routes';

export const routes = {
  '/consent-manager': async () => (await import('./VeltConsentManager')).VeltConsentManager,
} satisfies Routes;
