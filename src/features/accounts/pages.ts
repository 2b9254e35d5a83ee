import { loadedOnTap } from '../../core/tapOnItsWay';

/** The pages that other features open. Each is loaded on first use, to keep the first bundle small. */

export const confirmByPin = loadedOnTap(async () => (await import('./confirmByPin')).confirmByPin);
export const editAccount = loadedOnTap(async () => (await import('./ProfileEditorPage')).ProfileEditorPage.nav);
export const editPerson = loadedOnTap(async () => (await import('./ProfileEditorPage')).ProfileEditorPage.editPerson);
export const completePerson = loadedOnTap(
  async () => (await import('./ProfileEditorPage')).ProfileEditorPage.completePerson,
);
export const captureUser = loadedOnTap(async () => (await import('./NewUserPage')).NewUserPage.getUser);
