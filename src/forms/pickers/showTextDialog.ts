import { pageInView } from '../../core/Nav';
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
  /** Told of each change. */
  keep: (text: string) => void;
}

/** The question over the pages; null while there is none. */
export const textDialog = new Observer<OpenQuestion | null>(null);

/** What stood in a dialog that was closed without an answer, and where it was asked for. */
let left: { question: string; text: string } | null = null;

const dismiss = () => textDialog.latest?.answer(null);

// What one member has typed is no business of the next.
onMemberChange(() => {
  dismiss();
  left = null;
});

/**
 * Asks for one line of text in a small dialog over the page, in place of an earlier one.
 * Answers null when it is closed without a text. Closed by mistake, it opens again as it was.
 */
export function showTextDialog({ defaultValue = '', ...question }: Question): Promise<string | null> {
  dismiss();
  const asked = [pageInView(), question.title, question.label].join();
  const text = left?.question === asked ? left.text : defaultValue;
  return new Promise((resolve) => {
    const keep = (typed: string) => {
      left = { question: asked, text: typed };
    };
    const answer = (given: string | null) => {
      if (given !== null) left = null;
      textDialog.setValue(null);
      resolve(given);
    };
    keep(text);
    textDialog.setValue({ ...question, defaultValue: text, answer, keep });
  });
}
