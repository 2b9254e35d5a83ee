import { getString } from '../../core/Variables';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { untilUserIdle } from '../../kit/untilUserIdle';
import type { Submission } from './Submission';

/**
 * Tells the member why a request was not accepted, again if she goes "back" just as that opens. `isLeft`: she has left the
 * page or the sheet that sent it. Resolves like `AlertPage.showRefusal`.
 */
export async function showRefusal(request: Submission, title: string, isLeft: boolean): Promise<number | null> {
  const result = request.result ?? (await request.answer);
  if (isLeft) await untilUserIdle();
  // After other pages it isn't clear which request is meant.
  const message = (isLeft && request.words) || result.message;
  const closed = AlertPage.showRefusal(title, { ...result, message }, getString().tryAgainContactSupport);
  return (await request.shown(closed)) ? closed : showRefusal(request, title, true);
}
