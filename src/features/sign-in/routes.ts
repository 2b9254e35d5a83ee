import type { Routes } from '../../core/Nav';

export const routes: Routes = {
  '/login': async () => (await import('./LoginPage')).LoginPage,
  '/registration': async () => (await import('./RegistrationPage')).RegistrationPage,
  '/forgot-password': async () => (await import('./ForgotPassPage')).ForgotPassPage,
};
