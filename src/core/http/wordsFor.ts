import { getString } from '../Variables';
import { CallFailure } from './http';

/** What to tell a member of a call that failed, where the back end has no words of its own. */
export const wordsFor = (failure: unknown): string =>
  failure instanceof CallFailure && failure.outcome === 'no connection'
    ? 'Please check your Internet connection and try again.'
    : getString().tryAgainContactSupport;
