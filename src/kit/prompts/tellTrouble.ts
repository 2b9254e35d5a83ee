import { CallFailure } from '../../core/http/http';
import { isRefused, Refusal } from '../../core/http/Refusal';
import { refusalOf } from '../../core/http/wordsFor';
import { AlertPage } from './AlertPage';

/** Tells the member that there was no connection, if that is why a try failed. Answers whether there is more to tell. */
export async function hasMoreToTell(error: unknown): Promise<boolean> {
  const trouble = error instanceof CallFailure ? error.outcome : null;
  if (trouble === 'cancelled') return false;
  if (trouble !== 'no connection' && trouble !== 'timed out') return true;
  await AlertPage.showNoConnection();
  return false;
}

interface Words {
  title?: string;
  /** Of a refusal for which the back end gives no reason. */
  refusal?: string;
}

/**
 * Tells somebody why a try failed: there was no connection, the back end says no, or it is at fault itself. Answers
 * whether it said no: nothing else speaks against what they have typed or what the phone has stored for them.
 */
export async function tellTrouble(error: unknown, { title = 'Error', refusal }: Words = {}): Promise<boolean> {
  if (!(await hasMoreToTell(error))) return false;
  const reason = error instanceof Refusal ? error.reason : null;
  const words = isRefused(error) ? (reason ?? refusal) : null;
  await AlertPage.showRefusal(title, words ? { success: false, message: words } : refusalOf(error));
  return isRefused(error);
}
