import type { Result } from '../models/Result';
import { getString } from '../Variables';
import { CallFailure } from './http';
import { Refusal } from './Refusal';

export const SIGN_IN_AGAIN = 'Please sign in again';
export const WHY_SIGNED_OUT = 'For your safety you are signed out after a while.';
/** To whoever was sending something: nothing that she has typed is lost. */
export const GO_ON_AFTERWARDS = `${WHY_SIGNED_OUT} Once you have signed in, you can go on where you were.`;

/** What to tell a member of a failure of which a page knows the word. */
export function wordsOf(trouble: string | null): string {
  if (trouble === 'no connection') return 'Please check your Internet connection and try again.';
  return trouble === 'signed out' ? `${SIGN_IN_AGAIN}.` : getString().tryAgainContactSupport;
}

/** What to tell a member of a call that failed: the back end's own words come first. */
export const wordsFor = (failure: unknown): string =>
  (failure instanceof Refusal && failure.reason) || wordsOf(failure instanceof CallFailure ? failure.outcome : null);

/** What came of a change that was not made. `message` takes the place of the usual words, unless she has to sign in again. */
export const refusalOf = (failure: unknown, message: string | null = wordsFor(failure)): Result =>
  failure instanceof CallFailure && failure.outcome === 'signed out'
    ? { success: false, isSignedOut: true, message: wordsOf('signed out') }
    : { success: false, message };
