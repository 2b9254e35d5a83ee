import { pageInView } from '../../core/Nav';
import { onMemberChange } from '../../core/session';
import { openOverlay } from '../../kit/prompts/overlays';
import { TextDialog, type TextQuestion } from './TextDialog';

/** The text of a dialog that was closed without an answer, and the question that it belongs to. */
let left: { question: string; text: string } | null = null;

let dismiss = () => {};

// The next member must not see what was typed. The dialog itself closes with everything that lies above the pages.
onMemberChange(() => {
  dismiss = () => {};
  left = null;
});

/**
 * Asks for one line of text in a dialog. An earlier dialog that is still open is closed.
 * Returns null if it is closed without an answer. What was typed is then still there the next time.
 */
export function showTextDialog({ defaultValue = '', ...question }: TextQuestion): Promise<string | null> {
  dismiss();
  const asked = [pageInView(), question.title, question.label].join();
  const text = left?.question === asked ? left.text : defaultValue;
  const keep = (typed: string) => {
    left = { question: asked, text: typed };
  };
  keep(text);
  return new Promise((resolve) =>
    openOverlay('dialog', (close) => {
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
