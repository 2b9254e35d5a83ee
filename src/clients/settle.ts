import { CallFailure, isNo } from '../core/http/http';
import { refusalOf } from '../core/http/wordsFor';
import { invalidate } from '../core/invalidate';
import { LogUtils } from '../core/log/LogUtils';
import type { Result } from '../core/models/Result';
import { getString } from '../core/Variables';

export const refused = (reason: string | null, withoutReason = getString().tryAgainContactSupport): Result => ({
  success: false,
  message: reason ?? withoutReason,
});

/** The change may have been made: whoever asked for it again might get it twice. */
export const unknown: Result = {
  success: false,
  isUnknown: true,
  message: 'This may have worked, though no answer has come. Please have a look before you try again.',
};

/** A back end that says no, and what never reached one. */
function isRefusal(failure: unknown): boolean {
  if (
    !(failure instanceof CallFailure) ||
    !['refused', 'signed out', 'not found', 'cancelled'].includes(failure.outcome)
  )
    return false;
  // A call that was broken off may have arrived.
  return failure.cause === undefined || isNo(Number(failure.cause));
}

/**
 * Ends a change in one of three words, whatever back end it goes to: accepted, refused or unknown. Never fails. What
 * `change` throws before it answers its promise went wrong while the request was put together: nothing was sent. Unless
 * it is refused, open pages refetch.
 */
export async function settle(event: string, change: () => Promise<Result>): Promise<Result> {
  const outcome = await outcomeOf(event, change);
  if (outcome.success || outcome.isUnknown) invalidate();
  return outcome;
}

async function outcomeOf(event: string, change: () => Promise<Result>): Promise<Result> {
  let isOut = false;
  try {
    const answer = change();
    isOut = true;
    return await answer;
  } catch (failure) {
    void LogUtils.log(event, failure);
    return isOut && !isRefusal(failure) ? unknown : refusalOf(failure);
  }
}
