import type { EventName } from '../../core/log/EventName';
import { nullOnError } from '../../core/log/nullOnError';
import { accepted, type Result } from '../../core/models/Result';
import { settle } from '../settle';

/** Settles a change of the sign-in details. If no answer comes, it tries to sign in with the new ones. */
export async function settleBySignIn(
  event: EventName,
  change: () => Promise<unknown>,
  signIn: () => Promise<unknown>,
): Promise<Result> {
  const result = await settle(event, () => change().then(() => accepted));
  if (result.status !== 'unknown') return result;
  if ((await nullOnError(null, signIn)) !== null) return accepted;
  const message = 'This may have worked, though no answer has come. Please sign in with the new details to find out.';
  return { ...result, message };
}
