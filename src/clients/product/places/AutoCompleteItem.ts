/** A place that matches what the member has typed. */
export interface AutoCompleteItem {
  readonly id: string;
  readonly text: string;
  /** Where the matching part starts, and how long it is. */
  readonly offset: number;
  readonly length: number;
}
