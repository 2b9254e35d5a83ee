import type { TextStyle } from 'react-native';

/** The props of every input block. They accept null, so that a record's field can be passed as it is. */
export interface BlockProps<Answer> {
  /** The key of the answer. */
  name: string;
  label?: string | null;
  labelStyle?: TextStyle;
  /** Receives each new answer under `name`. Without it the block is disabled. */
  onChanged?: (answer: Readonly<Record<string, Answer>>) => void;
}

export interface CheckedBlockProps<Answer> extends BlockProps<Answer> {
  required?: boolean | null;
  /** The error for a missing answer. */
  validationText?: string | null;
  /** Receives after each check whether the answer is valid, under `name`. */
  onValidate?: (validity: Readonly<Record<string, boolean>>) => void;
}
