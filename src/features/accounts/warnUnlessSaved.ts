import { AlertPage } from '../../kit/prompts/AlertPage';

/** Tells the member when a family change could not be stored: it would be gone at the next start. */
export async function warnUnlessSaved(isKept: Promise<boolean>): Promise<void> {
  if (await isKept) return;
  const message = 'This phone has no room to keep the change. It holds until you close the app.';
  await AlertPage.showFailure('Not saved', message);
}
