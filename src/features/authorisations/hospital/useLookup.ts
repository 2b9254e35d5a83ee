import { errorMessage, failedResult, failureReasonIn } from '../../../core/http/errorMessage';
import { getString } from '../../../core/Variables';
import { showTextDialog } from '../../../forms/pickers/showTextDialog';
import { AlertPage } from '../../../kit/prompts/AlertPage';
import { useTask } from '../../../kit/useTask';

interface Question extends Omit<Parameters<typeof showTextDialog>[0], 'customErrorMessage' | 'defaultValue'> {
  /** The message when the lookup finds nothing. */
  notFound: string;
}

/**
 * `ask` opens a dialog until the lookup finds something. It resolves to null when the member cancels. `waiting` is for the
 * `LoadingPage` around the page.
 */
export function useLookup() {
  const task = useTask();

  const ask = async <T>({ notFound, ...question }: Question, find: (text: string) => Promise<T>): Promise<T | null> => {
    let text: string | null = null;
    let mistake: string | undefined;
    for (;;) {
      text = await showTextDialog({ ...question, defaultValue: text ?? undefined, customErrorMessage: mistake });
      if (!text) return null;
      const asked = text;
      try {
        return await task.run(() => find(asked));
      } catch (failure) {
        const trouble = failureReasonIn(failure);
        if (trouble === 'cancelled') return null;
        const result = failedResult(failure, trouble === 'not found' ? notFound : errorMessage(failure));
        mistake = result.status === 'signed out' ? undefined : (result.message ?? undefined);
        // The dialog can't lead to the sign-in, so an alert does. Then the dialog opens again with her text.
        if (result.status === 'signed out') await AlertPage.showRefusal(getString().tryAgain, result);
      }
    }
  };
  return { ask, waiting: { task, cancellable: true } };
}
