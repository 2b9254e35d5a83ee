import { refusalOf, wordsFor } from '../../../core/http/wordsFor';
import { getString } from '../../../core/Variables';
import { showTextDialog } from '../../../forms/pickers/showTextDialog';
import { troubleIn } from '../../../kit/Load';
import { AlertPage } from '../../../kit/prompts/AlertPage';
import { useAttempt } from '../../../kit/useAttempt';

interface Question extends Omit<Parameters<typeof showTextDialog>[0], 'customErrorMessage' | 'defaultValue'> {
  /** What is said of a text that nobody knows. */
  notFound: string;
}

/**
 * Asks for a code or a number until the administrator knows it, or the member gives up, which answers null.
 * `waiting` is for the `LoadingPage` around the page.
 */
export function useLookup() {
  const attempt = useAttempt();

  const ask = async <T>({ notFound, ...question }: Question, find: (text: string) => Promise<T>): Promise<T | null> => {
    let text: string | null = null;
    let mistake: string | undefined;
    for (;;) {
      text = await showTextDialog({ ...question, defaultValue: text ?? undefined, customErrorMessage: mistake });
      if (!text) return null;
      const asked = text;
      try {
        return await attempt.run(() => find(asked));
      } catch (failure) {
        const trouble = troubleIn(failure);
        if (trouble === 'cancelled') return null;
        const outcome = refusalOf(failure, trouble === 'not found' ? notFound : wordsFor(failure));
        mistake = outcome.isSignedOut ? undefined : (outcome.message ?? undefined);
        // The dialog has no way to the sign-in. Afterwards it opens again with what she has typed.
        if (outcome.isSignedOut) await AlertPage.showRefusal(getString().tryAgain, outcome);
      }
    }
  };
  return { ask, waiting: { attempt, cancellable: true } };
}
