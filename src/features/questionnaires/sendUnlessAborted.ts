import { CallFailure, type FailureReason } from '../../core/http/http';
import { connectivity } from '../../core/platform/connectivity';
import { forMember } from '../../core/session';

/** After these failures the request may have arrived all the same. */
const silent: readonly FailureReason[] = ['no connection', 'timed out', 'unreadable'];

/**
 * Prepares and sends a request. "unknown": the reply was lost, or the member has cancelled while sending, and the data may
 * have arrived. Null: she has cancelled before, and nothing was sent.
 */
export function sendUnlessAborted<Data, Reply>(
  signal: AbortSignal,
  prepare: () => Promise<Data>,
  send: (data: Data) => Promise<Reply>,
): Promise<Reply | 'unknown' | null> {
  let isOut = false;
  const sending = async (): Promise<Reply | 'unknown' | null> => {
    const data = await prepare();
    if (await forMember(connectivity.isOffline)) throw new CallFailure('no connection');
    if (signal.aborted) return null;
    isOut = true;
    try {
      return await send(data);
    } catch (failure) {
      if (failure instanceof CallFailure && silent.includes(failure.outcome)) return 'unknown';
      throw failure;
    }
  };
  const stopped = new Promise<'unknown' | null>((settle) => {
    signal.addEventListener('abort', () => settle(isOut ? 'unknown' : null));
  });
  return Promise.race([sending(), stopped]);
}
