import { Observer } from '../../core/Observer';
import { onMemberChange } from '../../core/session';

interface Question {
  /** Above the text box; also the title of the dialog where there is none. */
  label: string;
  hint: string;
  title?: string;
  buttonText?: string;
  defaultValue?: string;
  /** A key of `textInputTypeMap`. */
  inputType?: string;
  /** Why an earlier answer was refused. */
  customErrorMessage?: string;
}

export interface OpenQuestion extends Question {
  answer: (text: string | null) => void;
}

/** The question over the pages; null while there is none. */
export const textDialog = new Observer<OpenQuestion | null>(null);

const dismiss = () => textDialog.latest?.answer(null);

// What one member has typed is no business of the next.
onMemberChange(dismiss);

/**
 * Asks for one line of text in a small dialog over the page, in place of an earlier one.
 * Answers null when it is closed without a text.
 */
export function showTextDialog(question: Question): Promise<string | null> {
  dismiss();
  return new Promise((resolve) => {
    const answer = (text: string | null) => {
      textDialog.setValue(null);
      resolve(text);
    };
    textDialog.setValue({ ...question, answer });
  });
}
