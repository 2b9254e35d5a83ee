import type { Outcome } from '../../forms/flow/Outcome';

/**
 * Moves money one single time, whatever the finger, the way back or the line do: whoever sends again is told what
 * became of the first time. Only what was refused, or never left, can go out anew.
 */
export function sendOnce(send: () => Promise<Outcome>): () => Promise<Outcome> {
  let sent: Promise<Outcome> | null = null;
  const release = () => {
    sent = null;
  };
  return () => {
    if (!sent) {
      sent = send();
      sent.then(({ success, isUnknown }) => success || isUnknown || release(), release);
    }
    return sent;
  };
}
