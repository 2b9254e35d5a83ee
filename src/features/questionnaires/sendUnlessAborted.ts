import { CallFailure, type FailureReason } from '../../core/http/http';
import { connectivity } from '../../core/platform/connectivity';
import { forMember } from '../../core/session';

/** After these failures the request may have arrived all the same. */
const silent: readonly FailureReason[] = ['no connection', 'timed out', 'unreadable'];

/**
 * Prepares and sends a request. An abort before sending gives "not sent"; an abort while sending, or a lost reply,
 * gives "no reply": the data may have arrived.
 */
export function sendUnlessAborted<Data, Reply>(
  signal: AbortSignal,
  prepare: () => Promise<Data>,
  send: (data: Data) => Promise<Reply>,
): Promise<Reply | 'not sent' | 'no reply'> {
  let isOut = false;
  const sending = async (): Promise<Reply | 'not sent' | 'no reply'> => {
    const data = await prepare();
    if (await forMember(connectivity.isOffline)) throw new CallFailure('no connection');
    if (signal.aborted) return 'not sent';
    isOut = true;
    try {
      return await send(data);
    } catch (failure) {
      if (failure instanceof CallFailure && silent.includes(failure.outcome)) return 'no reply';
      throw failure;
    }
  };
  const stopped = new Promise<'not sent' | 'no reply'>((settle) => {
    signal.addEventListener('abort', () => settle(isOut ? 'no reply' : 'not sent'));
  });
  return Promise.race([sending(), stopped]);
}
