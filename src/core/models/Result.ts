/** The outcome of a submission, in words for the member. */
export interface Result {
  success: boolean;
  message: string | null;
  /** What came back for the app itself, such as a reference number alone. */
  data?: string | null;
}
