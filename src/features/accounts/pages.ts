/** The pages that other features open. Their code comes with the first use. */

export const confirmByPin: typeof import('./confirmByPin').confirmByPin = async (...asked) =>
  (await import('./confirmByPin')).confirmByPin(...asked);

export const editAccount: typeof import('./ProfileEditorPage').ProfileEditorPage.nav = async (...asked) =>
  (await import('./ProfileEditorPage')).ProfileEditorPage.nav(...asked);
