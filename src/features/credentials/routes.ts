import type { Routes } from '../../core/Routes';

export const routes = {
  '/edit-email-address': async () => (await import('./DorvEmailResetPage')).EditEmailAddressPage,
} satisfies Routes;
