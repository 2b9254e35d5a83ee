/** The result of a change, with a message for the member: accepted, refused or unknown. */
export interface Result {
  success: boolean;
  /** No clear answer came: the change may have been made, or may still be. */
  isUnknown?: boolean;
  /** Her session has expired. The page that shows the message also opens the sign-in; then she can try again. */
  isSignedOut?: boolean;
  message: string | null;
  /** Data for the app itself, such as a reference number. */
  data?: string | null;
}

export const accepted: Result = { success: true, message: null };
