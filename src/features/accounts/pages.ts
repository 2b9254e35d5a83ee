import { Nav } from '../../core/Nav';

/** The pages that other features open. Each is loaded on first use, to keep the first bundle small. */

export const confirmByPin: typeof import('./confirmByPin').confirmByPin = async (...asked) =>
  (await Nav.prepare(() => import('./confirmByPin')))?.confirmByPin(...asked) ?? null;

export const editAccount: typeof import('./ProfileEditorPage').ProfileEditorPage.nav = async (...asked) =>
  (await Nav.prepare(() => import('./ProfileEditorPage')))?.ProfileEditorPage.nav(...asked) ?? null;

export const editPerson: typeof import('./ProfileEditorPage').ProfileEditorPage.editPerson = async (user) =>
  (await Nav.prepare(() => import('./ProfileEditorPage')))?.ProfileEditorPage.editPerson(user) ?? null;

export const completePerson: typeof import('./ProfileEditorPage').ProfileEditorPage.completePerson = async (...asked) =>
  (await Nav.prepare(() => import('./ProfileEditorPage')))?.ProfileEditorPage.completePerson(...asked) ?? null;

export const captureUser: typeof import('./NewUserPage').NewUserPage.getUser = async (initialValues) =>
  (await Nav.prepare(() => import('./NewUserPage')))?.NewUserPage.getUser(initialValues) ?? null;
