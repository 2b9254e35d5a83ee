/**
 * What became of a change:
 * - accepted: it is done.
 * - refused: it is not done, and can be sent again.
 * - unknown: no clear answer came. It may be done, or may still be.
 * - held back: nothing was sent. She has to know about an earlier request first.
 * - signed out: nothing is done, because her session has expired. The page that says so also opens the sign-in.
 */
type Status = 'accepted' | 'refused' | 'unknown' | 'held back' | 'signed out';

/** The result of a change, with a message for the member. */
export interface Result {
  status: Status;
  message: string | null;
  /** Data for the app itself, such as a reference number. */
  data?: string | null;
  /** What else she should know, such as which documents have arrived. */
  notes?: readonly string[];
}

export const accepted: Result = { status: 'accepted', message: null };

/** Whether the change is done, or may be. */
export const mayBeDone = ({ status }: Result): boolean => status === 'accepted' || status === 'unknown';
