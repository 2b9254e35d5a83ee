import type { Routes } from '../../core/Routes';

export const routes = {
  '/login': async () => (await import('./LoginPage')).LoginPage,
  '/registration': async () => (await import('./RegistrationPage')).RegistrationPage,
  '/forgot-password': async () => (await import('./ForgotPassPage')).ForgotPassPage,
  '/new-password': async () => (await import('./single-sign-on/DorvPasswordResetPage')).DorvPasswordResetPage,
  '/single-sign-on': async () => (await import('./single-sign-on/DorvGetStartedWidget')).DorvGetStartedWidget,
  '/welcome-bot': async () => (await import('./ConversationalOnBoardingWidget')).ConversationalOnBoardingWidget,
} satisfies Routes;
