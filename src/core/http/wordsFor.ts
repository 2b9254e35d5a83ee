import { getString } from '../Variables';
import { CallFailure } from './http';
import { Refusal } from './Refusal';

export const SIGN_IN_AGAIN = 'Please sign in again';

/** What to tell a member of a failure of which a page knows the word. */
export function wordsOf(trouble: string | null): string {
  if (trouble === 'no connection') return 'Please check your Internet connection and try again.';
  return trouble === 'signed out' ? `${SIGN_IN_AGAIN}.` : getString().tryAgainContactSupport;
}

/** Whether that is what the words tell: whatever shows them leads to the sign-in. */
export const areOfAccess = (words: string): boolean => words.includes(wordsOf('signed out'));

/** What to tell a member of a call that failed: the back end's own words come first. */
export const wordsFor = (failure: unknown): string =>
  (failure instanceof Refusal && failure.reason) || wordsOf(failure instanceof CallFailure ? failure.outcome : null);
