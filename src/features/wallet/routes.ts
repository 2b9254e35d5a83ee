import type { Routes } from '../../core/Routes';

export const routes = {
  '/pursely-page': async () => (await import('./PurselyPage')).PurselyPage,
  '/pursely-main-page': async () => (await import('./PurselyMainPage')).PurselyMainPage,
  '/pursely-transfer-to-wallet-page': async () => (await import('./PurselyTransferPage')).PurselyTransferPage,
  '/pursely-link-account-page': async () => (await import('./PurselyLinkAccountPage')).PurselyLinkAccountPage,
} satisfies Routes;
