import type { Routes } from '../../core/Routes';

export const routes = {
  '/home': async () => (await import('./MainPage')).loadMainPage(),
  '/add': async () => (await import('./AddPage')).AddPage,
  '/learning': async () => (await import('./LearningPage')).LearningPage,
} satisfies Routes;
