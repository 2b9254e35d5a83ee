import { use } from 'react';
import { failedResult } from '../../core/http/errorMessage';
import { invalidate } from '../../core/invalidate';
import { Nav, PageId } from '../../core/Nav';
import { getString } from '../../core/Variables';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { untilUserIdle } from '../../kit/untilUserIdle';
import { useTask } from '../../kit/useTask';
import type { Outcome } from './Outcome';
import { outcomePages } from './outcomePages';
import { submit } from './submit';

interface Words {
  /** The title of a refusal. */
  refusal?: string;
  /** Shown beside the spinner. */
  text?: string;
  /** Shown if the member has left the page. Leave out if the page itself confirms every acceptance. */
  accepted?: string;
}

/**
 * Returns `send`, for a single page that sends a request while its `LoadingPage` shows the spinner. `send` resolves to
 * the accepted outcome. Otherwise it resolves to null, and the member has been told, even if she has left the page.
 * After a refusal the page stays as it was. After an unknown outcome it closes, so that she doesn't send again by
 * accident.
 */
export function useSubmit(about: string, words: Words = {}) {
  const { refusal = 'Request not submitted', text = 'Sending your request', accepted } = words;
  const id = use(PageId);
  const task = useTask();
  /** `subject` distinguishes requests of one kind that need not wait for each other. */
  const send = async <A extends object>(
    answers: A,
    send: (answers: A) => Promise<Outcome>,
    subject = '',
  ): Promise<Outcome | null> => {
    if (task.loading.latest !== null) return null;
    const outcome = await task.commit(async () => {
      const request = submit(`${about} ${subject}`, answers, send);
      outcomePages.set(request, id);
      const known = await request.catch((failure): Outcome => failedResult(failure));
      if (!Nav.isOnTop(id)) await untilUserIdle();
      return outcomePages.get(request) === id ? known : null;
    }, text);
    if (!outcome) return null;
    if (outcome.success) {
      if (accepted && !Nav.isOnTop(id)) await AlertPage.show('Success', accepted, [getString().ok]);
      return outcome;
    }
    const isRead = AlertPage.showRefusal(refusal, outcome, 'Please try again later');
    if (outcome.isUnknown) Nav.close(id);
    await isRead;
    // The request may have arrived in the meantime.
    if (outcome.isUnknown) invalidate();
    return null;
  };
  return { task, send };
}
