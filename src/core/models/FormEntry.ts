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

/** The definition of one field of a form. Definitions are shared: a page that changes one changes a copy. */
export interface FormEntry {
  readonly label: string;
  /** Key of the value in the form's answers. */
  readonly name: string;
  readonly hint: string;
  readonly type: FormEntryType;
  readonly textCapitalization?: 'none' | 'words' | 'sentences' | 'characters';
  /** What is said when the answer is missing. Without it some types may be left out. */
  readonly required?: string;
  /** When present, the field is a choice among these texts, whatever its type. */
  readonly options?: readonly string[];
  /** Dates: how many years ago the newest offered year lies, and how many more are offered before it. */
  readonly yearRange?: readonly [number, number];
  readonly allowPastYears?: boolean;
  readonly allowFutureYears?: boolean;
  /** When present, the field cannot be typed into: a tap runs this, and its answer is the new text. */
  readonly callback?: () => Promise<string | null>;
}
