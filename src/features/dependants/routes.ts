import type { Routes } from '../../core/Routes';

const manage = async () => (await import('./ManageYourDependantsPage')).ManageYourDependantsPage;

export const routes = {
  '/manage-dependant': manage,
  '/add-dependant': async () => (await import('./adding/AddDependantPage')).AddDependantPage,
  '/family-documents': async () => (await import('./FamilyDocumentsPage')).FamilyDocumentsPage,
  /** Opens the list, where the member chooses whom to remove. */
  '/remove-dependant': manage,
} satisfies Routes;
