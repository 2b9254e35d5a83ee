import { use } from 'react';
import { refusalOf } from '../../core/http/wordsFor';
import { invalidate } from '../../core/invalidate';
import { Nav, PageId } from '../../core/Nav';
import { getString } from '../../core/Variables';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { untilAtRest } from '../../kit/untilAtRest';
import { useAttempt } from '../../kit/useAttempt';
import type { Outcome } from './Outcome';
import { submit } from './submit';
import { tellers } from './tellers';

interface Words {
  /** The title of a refusal. */
  refusal?: string;
  /** What is waited for. */
  text?: string;
  /** For whoever has left by then: pages that tell of every acceptance need none. */
  accepted?: string;
}

/**
 * The way for a single page to send what it asks for, while its `LoadingPage` covers it. Answers what was accepted, else
 * null: then the member has been told, wherever she is by then. After a refusal the page is as she left it. It closes when
 * nobody can say what became of the request: nothing leads straight back to the button.
 */
export function useSubmit(about: string, words: Words = {}) {
  const { refusal = 'Request not submitted', text = 'Sending your request', accepted } = words;
  const id = use(PageId);
  const attempt = useAttempt();
  /** `subject` tells requests of one kind apart: they need not wait for each other. */
  const send = async <A extends object>(
    answers: A,
    send: (answers: A) => Promise<Outcome>,
    subject = '',
  ): Promise<Outcome | null> => {
    if (attempt.loading.latest !== null) return null;
    const outcome = await attempt.commit(async () => {
      const request = submit(`${about} ${subject}`, answers, send);
      tellers.set(request, id);
      const known = await request.catch((failure): Outcome => refusalOf(failure));
      if (!Nav.isOnTop(id)) await untilAtRest();
      return tellers.get(request) === id ? known : null;
    }, text);
    if (!outcome) return null;
    if (outcome.success) {
      if (accepted && !Nav.isOnTop(id)) await AlertPage.show('Success', accepted, [getString().ok]);
      return outcome;
    }
    const isRead = AlertPage.showRefusal(refusal, outcome, 'Please try again later');
    if (outcome.isUnknown) Nav.close(id);
    await isRead;
    // It may have arrived while she was reading.
    if (outcome.isUnknown) invalidate();
    return null;
  };
  return { attempt, send };
}
