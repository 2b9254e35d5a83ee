import type { Routes } from '../../core/Nav';

export const routes: Routes = {
  '/consent-manager': async () => (await import('./VeltConsentManager')).VeltConsentManager,
};
