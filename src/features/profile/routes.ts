import type { Routes } from '../../core/Routes';

export const routes = {
  '/profile': async () => (await import('./ProfileManagementPage')).ProfileManagementPage,
  '/contact-details': async () => (await import('./VeltContactDetailsEditorWidget')).VeltContactDetailsEditorWidget,
} satisfies Routes;
