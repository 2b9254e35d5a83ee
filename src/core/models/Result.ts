/** What came of a change, in words for the member: it was accepted, refused, or nobody knows. */
export interface Result {
  success: boolean;
  /** The change may have been made, or may still be: nothing has said yes or no. */
  isUnknown?: boolean;
  /** Her access has run out: whatever tells her leads to the sign-in. Then she can try again. */
  isSignedOut?: boolean;
  message: string | null;
  /** What came back for the app itself, such as a reference number alone. */
  data?: string | null;
}

export const accepted: Result = { success: true, message: null };
