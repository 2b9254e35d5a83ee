import type { Result } from '../../../core/models/Result';
import { AlertPage } from '../../../kit/prompts/AlertPage';
import { untilUserIdle } from '../../../kit/untilUserIdle';

/**
 * Shows an alert if a reading was not stored and the member has left its form. A stored value needs none: it is on the page.
 */
export async function showLateError(title: string, result: Result): Promise<void> {
  if (result.status === 'accepted') return;
  await untilUserIdle();
  await AlertPage.showRefusal(title, result);
}
