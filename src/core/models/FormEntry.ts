export type FormEntryType =
  | 'accountType'
  | 'alphaNumeric'
  | 'date'
  | 'email'
  | 'freeText'
  | 'gender'
  | 'multiText'
  | 'name'
  | 'nationality'
  | 'veltSuburb'
  | 'number'
  | 'organisation'
  | 'password'
  | 'phoneNumber'
  | 'surname'
  | 'text'
  | 'username';

/** One field of a form. Definitions are shared, so a page must only change a copy. */
export interface FormEntry {
  readonly label: string;
  /** Only screen readers get the label. */
  readonly hidesLabel?: boolean;
  /** The key of the value in the form's answers. */
  readonly name: string;
  readonly hint: string;
  readonly type: FormEntryType;
  readonly textCapitalization?: 'none' | 'words' | 'sentences' | 'characters';
  /** The message for a missing answer. Without it some types are optional. */
  readonly required?: string;
  /** If set, the field is a choice among these texts, whatever its type. */
  readonly options?: readonly string[];
  /** For dates: how many years ago the newest year on offer is, and how many earlier years there are. */
  readonly yearRange?: readonly [number, number];
  readonly allowPastYears?: boolean;
  readonly allowFutureYears?: boolean;
  /** If set, the field can't be typed into: a tap runs this, and its result is the new text. */
  readonly callback?: () => Promise<string | null>;
}
