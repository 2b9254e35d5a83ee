import { isMissingCode } from '../isMissingCode';
import type { Result } from '../models/Result';
import { getString } from '../Variables';
import { CallFailure } from './http';
import { Refusal } from './Refusal';

export const SIGN_IN_AGAIN = 'Please sign in again';
export const WHY_SIGNED_OUT = 'For your safety you are signed out after a while.';
/** Shown when a submission fails: nothing that the member typed is lost. */
export const GO_ON_AFTERWARDS = `${WHY_SIGNED_OUT} Once you have signed in, you can go on where you were.`;

/** Why a request failed, in a word. */
export function failureReasonIn(error: unknown) {
  if (isMissingCode(error)) return 'no connection';
  return error instanceof CallFailure ? error.outcome : 'failed';
}

/** The message for a `FailureReason`, where a page has no more than that. */
export function messageForReason(trouble: string | null): string {
  if (trouble === 'no connection') return 'Please check your Internet connection and try again.';
  return trouble === 'signed out' ? `${SIGN_IN_AGAIN}.` : getString().tryAgainContactSupport;
}

/** The message for a failed call. The back end's own words come first. */
export const errorMessage = (failure: unknown): string =>
  (failure instanceof Refusal && failure.reason) ||
  messageForReason(failure instanceof CallFailure ? failure.outcome : null);

/** The result of a change that failed. `message` replaces the usual words, unless the member has to sign in again. */
export const failedResult = (failure: unknown, message: string | null = errorMessage(failure)): Result =>
  failure instanceof CallFailure && failure.outcome === 'signed out'
    ? { status: 'signed out', message: messageForReason('signed out') }
    : { status: 'refused', message };
