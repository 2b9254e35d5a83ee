import { getString } from '../../core/Variables';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { untilUserIdle } from '../../kit/untilUserIdle';
import type { Submission } from './Submission';

/**
 * Tells the member why a request was not accepted. `isLeft`: she has left the page or the sheet that sent it. Resolves like
 * `AlertPage.showRefusal`.
 */
export async function showRefusal(request: Submission, title: string, isLeft: boolean): Promise<number | null> {
  const result = request.result ?? (await request.answer);
  if (isLeft) await untilUserIdle();
  // After other pages it isn't clear which request is meant.
  const message = (isLeft && request.words) || result.message;
  const isRead = AlertPage.showRefusal(title, { ...result, message }, getString().tryAgainContactSupport);
  void request.shown(isRead);
  return isRead;
}
