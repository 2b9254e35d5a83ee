import { failedResult } from '../../core/http/errorMessage';
import { getString } from '../../core/Variables';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { needsErrorMessage } from '../../kit/prompts/showError';
import { useTask } from '../../kit/useTask';

interface Words {
  /** Text of the spinner. */
  text?: string;
  /** Title of the error message. */
  title?: string;
}

/**
 * Runs a request that a tap starts. Null when it fails or is cancelled; a failure has been shown by then. Pass
 * `waiting` to the `LoadingPage` around the page.
 */
export function useRequest() {
  const task = useTask();
  const ask = async <T>(
    work: () => Promise<T>,
    { text, title = getString().tryAgain }: Words = {},
  ): Promise<T | null> => {
    try {
      return await task.run(work, text);
    } catch (failure) {
      if (await needsErrorMessage(failure))
        await AlertPage.showRefusal(title, failedResult(failure, getString().tryAgainContactSupport));
      return null;
    }
  };
  return { ask, waiting: { task, cancellable: true, popOnCancel: true } };
}
