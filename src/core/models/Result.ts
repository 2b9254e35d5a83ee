/** The outcome of a submission, in words for the member. */
export interface Result {
  success: boolean;
  message: string | null;
}
