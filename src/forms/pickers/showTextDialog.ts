import { Observer } from '../../core/Observer';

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

/** Asks for one line of text in a small dialog over the page. Answers null when it is closed without one. */
export const showTextDialog = (question: Question): Promise<string | null> =>
  new Promise((resolve) => {
    const answer = (text: string | null) => {
      textDialog.setValue(null);
      resolve(text);
    };
    textDialog.setValue({ ...question, answer });
  });
