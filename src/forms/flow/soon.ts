import { orNull } from '../../core/log/orNull';
import { waitAtMost } from '../../core/utils';

/** For what may help, and must hold up nothing: null when it fails or takes longer. A failure is reported. */
export async function soon<T>(event: string, work: () => Promise<T>, patience = 5_000): Promise<T | null> {
  let result: T | null = null;
  const working = orNull(event, work).then((value) => {
    result = value;
  });
  await waitAtMost(patience, working);
  return result;
}
