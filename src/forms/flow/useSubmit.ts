import { use } from 'react';
import { invalidate } from '../../core/invalidate';
import type { Result } from '../../core/models/Result';
import { Nav, PageId } from '../../core/Nav';
import { getString } from '../../core/Variables';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { untilUserIdle } from '../../kit/untilUserIdle';
import { useTask } from '../../kit/useTask';
import type { RequestKind } from './RequestKind';
import { showRefusal } from './showRefusal';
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
 * the accepted result. Otherwise it resolves to null, and the member has been told, even if she has left the page.
 * After a refusal the page stays as it was. After an unknown result it closes, so that she doesn't send again by
 * accident.
 */
export function useSubmit<A extends object>(kind: RequestKind<A>, words: Words = {}) {
  const { refusal = 'Request not submitted', text = 'Sending your request', accepted } = words;
  const id = use(PageId);
  const task = useTask();
  const send = async (answers: A): Promise<Result | null> => {
    if (task.loading.latest !== null) return null;
    const request = submit(kind, answers);
    request.page = id;
    const result = await task.commit(async () => {
      const known = await request.answer;
      if (!Nav.isOnTop(id)) await untilUserIdle();
      return known;
    }, text);
    if (request.page !== id) return null;
    if (result.status === 'accepted') {
      const isLeft = accepted !== undefined && !Nav.isOnTop(id);
      const confirmed = isLeft ? AlertPage.show('Success', accepted, [getString().ok]) : undefined;
      void request.shown(confirmed);
      await confirmed;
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
