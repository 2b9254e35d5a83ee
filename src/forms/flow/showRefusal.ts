import { getString } from '../../core/Variables';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { untilUserIdle } from '../../kit/untilUserIdle';
import type { Submission } from './Submission';

/**
 * Waits until the member has read the result on the page that `closed` belongs to. If she goes "back" just as that opens,
 * `show` opens it again once she is idle. Resolves to the page's answer.
 */
export async function untilRead(
  request: Submission,
  show: () => Promise<number | null>,
  closed: Promise<number | null>,
): Promise<number | null> {
  request.teller = closed;
  if (await request.shown(closed)) return closed;
  await untilUserIdle();
  return request.teller === closed ? untilRead(request, show, show()) : null;
}

/**
 * Tells the member why a request was not accepted. `isLeft`: she has left the page or the sheet that sent it. Resolves like
 * `AlertPage.showRefusal`.
 */
export async function showRefusal(request: Submission, title: string, isLeft: boolean): Promise<number | null> {
  // At once if it is known: else the page below would close first, and flash up.
  const result = request.result ?? (await request.answer);
  if (isLeft) await untilUserIdle();
  const show = (message = result.message) =>
    AlertPage.showRefusal(title, { ...result, message }, getString().tryAgainContactSupport);
  // After other pages it isn't clear which request is meant.
  const showLate = () => show(request.words);
  return untilRead(request, showLate, isLeft ? showLate() : show());
}
