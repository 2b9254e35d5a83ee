import type { EventName } from './log/EventName';
import { nullOnError } from './log/nullOnError';
import { waitAtMost } from './utils';

/** For work that helps but must not block anything: null if it fails or takes longer. A failure is logged. */
export async function withTimeout<T>(
  milliseconds: number,
  event: EventName,
  work: () => Promise<T>,
): Promise<T | null> {
  let result: T | null = null;
  const working = nullOnError(event, work).then((value) => {
    result = value;
  });
  await waitAtMost(milliseconds, working);
  return result;
}
