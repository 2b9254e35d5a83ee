/**
 * Prepares something and sends it. Whoever aborts the signal before it goes out has sent nothing;
 * afterwards nobody knows whether it has arrived.
 */
export function sendUnlessStopped<Data, Reply>(
  signal: AbortSignal,
  prepare: () => Promise<Data>,
  send: (data: Data) => Promise<Reply>,
): Promise<Reply | 'not sent' | 'no reply'> {
  let isOut = false;
  const sending = async () => {
    const data = await prepare();
    if (signal.aborted) return 'not sent';
    isOut = true;
    return send(data);
  };
  const stopped = new Promise<'not sent' | 'no reply'>((settle) => {
    signal.addEventListener('abort', () => settle(isOut ? 'no reply' : 'not sent'));
  });
  return Promise.race([sending(), stopped]);
}
