import { use } from 'react';
import { wordsFor } from '../../core/http/wordsFor';
import { Nav, PageId } from '../../core/Nav';
import { sameMember } from '../../core/session';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { untilAtRest } from '../../kit/untilAtRest';
import { useAttempt } from '../../kit/useAttempt';
import type { Outcome } from './Outcome';
import { submit } from './submit';

/**
 * The way for a single page to send what it asks for, while its `LoadingPage` covers it. Answers what was accepted, else
 * null: then the member has been told, wherever she is by then, and the page is as she left it.
 */
export function useSubmit(about: string, { refusal = 'Request not submitted', text = 'Sending your request' } = {}) {
  const id = use(PageId);
  const attempt = useAttempt();
  const send = async <A extends object>(
    answers: A,
    send: (answers: A) => Promise<Outcome>,
  ): Promise<Outcome | null> => {
    if (attempt.loading.latest !== null) return null;
    const isSameMember = sameMember();
    const outcome = await attempt.commit(async () => {
      const known = await submit(about, answers, send).catch(
        (failure): Outcome => ({ success: false, message: wordsFor(failure) }),
      );
      if (!Nav.isOnTop(id)) await untilAtRest();
      return known;
    }, text);
    if (!isSameMember()) return null;
    if (outcome.success) return outcome;
    await AlertPage.showRefusal(refusal, outcome, 'Please try again later');
    return null;
  };
  return { attempt, send };
}
