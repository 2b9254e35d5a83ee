import { use } from 'react';
import { invalidate } from '../../core/invalidate';
import type { Result } from '../../core/models/Result';
import { Nav, PageId } from '../../core/Nav';
import { getString } from '../../core/Variables';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { untilUserIdle } from '../../kit/untilUserIdle';
import { useTask } from '../../kit/useTask';
import type { RequestKind } from './RequestKind';
import { showRefusal, untilRead } from './showRefusal';
import { submit } from './submit';

interface Words<A> {
  /** The title of a refusal. */
  refusal?: string;
  /** Shown beside the spinner. */
  text?: string;
  /** Title and text for an accepted request. Leave out if the page itself shows that it has worked. */
  success?: (result: Result, answers: A) => readonly [title: string, message: string];
  /** The text for a member who has left such a page. */
  accepted?: string;
}

/**
 * Returns `send`, for a single page that sends a request while its `LoadingPage` shows the spinner. `send` resolves to
 * the accepted result. Otherwise it resolves to null, and the member has been told, even if she has left the page.
 * After a refusal the page stays as it was. After an unknown result it closes, so that she doesn't send again by
 * accident.
 */
export function useSubmit<A extends object>(kind: RequestKind<A>, words: Words<A> = {}) {
  const { refusal = 'Request not submitted', text = 'Sending your request', accepted, success } = words;
  const id = use(PageId);
  const task = useTask();
  const send = async (answers: A): Promise<Result | null> => {
    if (task.loading.latest !== null) return null;
    const request = submit(kind, answers);
    request.teller = id;
    const result = await task.commit(async () => {
      const known = await request.answer;
      if (!Nav.isOnTop(id)) await untilUserIdle();
      return known;
    }, text);
    if (request.teller !== id) return null;
    if (result.status === 'accepted') {
      const news = success?.(result, answers) ?? (accepted && !Nav.isOnTop(id) && ['Success', accepted]);
      if (!news) void request.shown();
      else {
        const show = () => AlertPage.show(...news, [getString().ok]);
        const closed = show();
        void untilRead(request, show, closed);
        await closed;
      }
      return result;
    }
    const isRead = showRefusal(request, refusal, !Nav.isOnTop(id));
    if (result.status === 'unknown') Nav.close(id);
    await isRead;
    // The request may have arrived in the meantime.
    if (result.status === 'unknown') invalidate();
    return null;
  };
  return { task, send };
}
