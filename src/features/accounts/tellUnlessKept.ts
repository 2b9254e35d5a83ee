import { AlertPage } from '../../kit/prompts/AlertPage';

/** Of a change of the family that the phone cannot keep, the member is told: it would be undone without a word. */
export async function tellUnlessKept(isKept: Promise<boolean>): Promise<void> {
  if (await isKept) return;
  const message = 'This phone has no room to keep the change. It holds until you close the app.';
  await AlertPage.showFailure('Not saved', message);
}
