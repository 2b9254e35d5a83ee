/** The pages that other features open. Each is loaded on first use, to keep the first bundle small. */

export const confirmByPin: typeof import('./confirmByPin').confirmByPin = async (...asked) =>
  (await import('./confirmByPin')).confirmByPin(...asked);

export const editAccount: typeof import('./ProfileEditorPage').ProfileEditorPage.nav = async (...asked) =>
  (await import('./ProfileEditorPage')).ProfileEditorPage.nav(...asked);

export const editPerson: typeof import('./ProfileEditorPage').ProfileEditorPage.editPerson = async (user) =>
  (await import('./ProfileEditorPage')).ProfileEditorPage.editPerson(user);

export const completePerson: typeof import('./ProfileEditorPage').ProfileEditorPage.completePerson = async (...asked) =>
  (await import('./ProfileEditorPage')).ProfileEditorPage.completePerson(...asked);

export const captureUser: typeof import('./NewUserPage').NewUserPage.getUser = async (initialValues) =>
  (await import('./NewUserPage')).NewUserPage.getUser(initialValues);
