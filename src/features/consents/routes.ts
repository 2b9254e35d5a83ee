import type { Routes } from '../../core/Nav';

export const routes = {
  '/consent-manager': async () => (await import('./VeltConsentManager')).VeltConsentManager,
} satisfies Routes;
