import type { Submission } from '../../../forms/flow/Submission';
import { AlertPage } from '../../../kit/prompts/AlertPage';
import { untilUserIdle } from '../../../kit/untilUserIdle';

/**
 * Shows an alert if a reading was not stored and the member has left its form. A stored value needs none: it is on the page.
 */
export async function showLateError(title: string, request: Submission): Promise<void> {
  const result = await request.answer;
  if (result.status === 'accepted') return request.told();
  await untilUserIdle();
  const isRead = AlertPage.showRefusal(title, result);
  void request.told(isRead);
  await isRead;
}
