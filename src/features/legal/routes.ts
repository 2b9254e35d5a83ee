import type { Routes } from '../../core/Routes';

export const routes = {
  '/legal': async () => (await import('./CompleteTermsPage')).CompleteTermsPage,
  '/get-started': async () => (await import('./GetStartedPage')).GetStartedPage,
} satisfies Routes;
