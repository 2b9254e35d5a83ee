import type { Routes } from '../../core/Nav';

export const routes = {
  '/edit-email-address': async () => (await import('./DorvEmailResetPage')).EditEmailAddressPage,
} satisfies Routes;
