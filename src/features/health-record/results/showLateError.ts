import type { Outcome } from '../../../forms/flow/Outcome';
import { AlertPage } from '../../../kit/prompts/AlertPage';
import { untilUserIdle } from '../../../kit/untilUserIdle';

/**
 * Shows an alert if a reading was not stored and the member has left its form. A stored value needs none: it is on the page.
 */
export async function showLateError(title: string, outcome: Outcome): Promise<void> {
  if (outcome.success) return;
  await untilUserIdle();
  await AlertPage.showRefusal(title, outcome);
}
