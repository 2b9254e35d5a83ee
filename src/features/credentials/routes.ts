import type { Routes } from '../../core/Nav';

export const routes: Routes = {
  '/edit-email-address': async () => (await import('./DorvEmailResetPage')).EditEmailAddressPage,
};
