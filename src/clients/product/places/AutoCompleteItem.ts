/** A place whose description fits what the member has typed. */
export interface AutoCompleteItem {
  readonly id: string;
  readonly text: string;
  /** Where the part that fits begins, and how long it is. */
  readonly offset: number;
  readonly length: number;
}
