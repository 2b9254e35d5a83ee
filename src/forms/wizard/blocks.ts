import type { TextStyle } from 'react-native';

/** What every block that asks for something is given. A record's field can be handed on as it is: null is nothing. */
export interface BlockProps<Answer> {
  /** The key under which the owner keeps the answer. */
  name: string;
  label?: string | null;
  labelStyle?: TextStyle;
  /** Receives each new answer under the block's name. Without it the block is disabled. */
  onChanged?: (answer: Readonly<Record<string, Answer>>) => void;
}

export interface CheckedBlockProps<Answer> extends BlockProps<Answer> {
  required?: boolean | null;
  /** The message for a missing answer. */
  validationText?: string | null;
  /** Receives after each check whether the answer is right, under the block's name. */
  onValidate?: (validity: Readonly<Record<string, boolean>>) => void;
}
