import { pageInView } from '../../core/Nav';
import { onMemberChange } from '../../core/session';
import { openAbove } from '../../kit/prompts/above';
import { type Question, TextDialog } from './TextDialog';

/** What stood in a dialog that was closed without an answer, and where it was asked for. */
let left: { question: string; text: string } | null = null;

let dismiss = () => {};

// What one member has typed is no business of the next. The dialog itself goes with all that stands above the pages.
onMemberChange(() => {
  dismiss = () => {};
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
  const keep = (typed: string) => {
    left = { question: asked, text: typed };
  };
  keep(text);
  return new Promise((resolve) =>
    openAbove('dialog', (close) => {
      const answer = (given: string | null) => {
        if (given !== null) left = null;
        dismiss = () => {};
        close();
        resolve(given);
      };
      dismiss = () => answer(null);
      return <TextDialog {...question} defaultValue={text} answer={answer} keep={keep} />;
    }),
  );
}
