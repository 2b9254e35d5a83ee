import type { Routes } from '../../core/Nav';

export const routes = {
  '/profile': async () => (await import('./ProfileManagementPage')).ProfileManagementPage,
  '/contact-details': async () => (await import('./VeltContactDetailsEditorWidget')).VeltContactDetailsEditorWidget,
} satisfies Routes;
