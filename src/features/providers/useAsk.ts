import { refusalOf } from '../../core/http/wordsFor';
import { getString } from '../../core/Variables';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { hasMoreToTell } from '../../kit/prompts/tellTrouble';
import { useAttempt } from '../../kit/useAttempt';

interface Words {
  /** What is waited for. */
  text?: string;
  /** Says what did not work. */
  title?: string;
}

/**
 * Waits for what a tap asks for. Null when it does not come: the member has been told, or has given up waiting, and the
 * page is as she left it. `waiting` is for the `LoadingPage` around the page.
 */
export function useAsk() {
  const attempt = useAttempt();
  const ask = async <T>(
    work: () => Promise<T>,
    { text, title = getString().tryAgain }: Words = {},
  ): Promise<T | null> => {
    try {
      return await attempt.run(work, text);
    } catch (failure) {
      if (await hasMoreToTell(failure))
        await AlertPage.showRefusal(title, refusalOf(failure, getString().tryAgainContactSupport));
      return null;
    }
  };
  return { ask, waiting: { attempt, cancellable: true, popOnCancel: true } };
}
