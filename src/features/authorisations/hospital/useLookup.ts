import { CallFailure, type Trouble } from '../../../core/http/http';
import { getString } from '../../../core/Variables';
import { showTextDialog } from '../../../forms/pickers/showTextDialog';
import { useAttempt } from '../../../kit/useAttempt';

interface Question extends Omit<Parameters<typeof showTextDialog>[0], 'customErrorMessage' | 'defaultValue'> {
  /** What is said of a text that nobody knows. */
  notFound: string;
}

const reasonFor = (trouble: Trouble, notFound: string): string => {
  if (trouble === 'not found') return notFound;
  const { tryAgainContactSupport } = getString();
  return trouble === 'no connection' ? 'Please check your Internet connection and try again.' : tryAgainContactSupport;
};

/**
 * Asks for a code or a number until the administrator knows it, or the member gives up, which answers null.
 * `waiting` is for the `LoadingPage` around the page.
 */
export function useLookup() {
  const { loading, cancel, run } = useAttempt();

  const ask = async <T>({ notFound, ...question }: Question, find: (text: string) => Promise<T>): Promise<T | null> => {
    let text: string | null = null;
    let mistake: string | undefined;
    for (;;) {
      text = await showTextDialog({ ...question, defaultValue: text ?? undefined, customErrorMessage: mistake });
      if (!text) return null;
      const asked = text;
      try {
        return await run(() => find(asked));
      } catch (failure) {
        const trouble = failure instanceof CallFailure ? failure.outcome : 'unreadable';
        if (trouble === 'cancelled') return null;
        mistake = reasonFor(trouble, notFound);
      }
    }
  };
  return { ask, waiting: { observer: loading, cancellable: true, onCancel: cancel } };
}
