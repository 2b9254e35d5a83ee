import type { Outcome } from '../../../forms/flow/Outcome';
import { AlertPage } from '../../../kit/prompts/AlertPage';
import { untilAtRest } from '../../../kit/untilAtRest';

/** Tells the member what became of a reading after she has left its form. What was stored shows by itself. */
export async function tellLate(title: string, outcome: Outcome): Promise<void> {
  if (outcome.success) return;
  await untilAtRest();
  await AlertPage.showRefusal(title, outcome);
}
