import { failedResult } from '../core/http/errorMessage';
import { CallFailure, isRefusalStatus } from '../core/http/http';
import { invalidate } from '../core/invalidate';
import type { EventName } from '../core/log/EventName';
import { LogUtils } from '../core/log/LogUtils';
import { mayBeDone, type Result } from '../core/models/Result';
import { getString } from '../core/Variables';

export const refused = (reason: string | null, withoutReason = getString().tryAgainContactSupport): Result => ({
  status: 'refused',
  message: reason ?? withoutReason,
});

/** The change may have been made. If the member repeats it, it may happen twice. */
export const unknown: Result = {
  status: 'unknown',
  message: 'This may have worked, though no answer has come. Please have a look before you try again.',
};

/** The back end refused the change, or never received it. */
function isRefusal(failure: unknown): boolean {
  if (
    !(failure instanceof CallFailure) ||
    !['refused', 'signed out', 'not found', 'cancelled'].includes(failure.outcome)
  )
    return false;
  // An aborted call may have arrived.
  return failure.cause === undefined || isRefusalStatus(Number(failure.cause));
}

/**
 * Runs a change and returns its result. Never fails. If `change` throws before it returns a promise, nothing was sent. If
 * it may be done, open pages refetch.
 */
export async function settle(event: EventName, change: () => Promise<Result>): Promise<Result> {
  const result = await resultOf(event, change);
  if (mayBeDone(result)) invalidate();
  return result;
}

async function resultOf(event: EventName, change: () => Promise<Result>): Promise<Result> {
  let isOut = false;
  try {
    const answer = change();
    isOut = true;
    return await answer;
  } catch (failure) {
    void LogUtils.log(event, failure);
    return isOut && !isRefusal(failure) ? unknown : failedResult(failure);
  }
}
