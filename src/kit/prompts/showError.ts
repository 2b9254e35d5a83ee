import { failedResult } from '../../core/http/errorMessage';
import { CallFailure } from '../../core/http/http';
import { isRefused, Refusal } from '../../core/http/Refusal';
import { AlertPage } from './AlertPage';

/** Tells the member if there was no connection. Returns whether another cause is still to be told. */
export async function needsErrorMessage(error: unknown): Promise<boolean> {
  const trouble = error instanceof CallFailure ? error.outcome : null;
  if (trouble === 'cancelled') return false;
  if (trouble !== 'no connection' && trouble !== 'timed out') return true;
  await AlertPage.showNoConnection();
  return false;
}

interface Words {
  title?: string;
  /** Shown if the back end refuses without a reason. */
  refusal?: string;
}

/**
 * Tells the member why a request failed: no connection, a refusal, or an error of the back end.
 * Returns whether it was refused. Only then can what she typed, or what the phone has stored for her, be wrong.
 */
export async function showError(error: unknown, { title = 'Error', refusal }: Words = {}): Promise<boolean> {
  if (!(await needsErrorMessage(error))) return false;
  const reason = error instanceof Refusal ? error.reason : null;
  const words = isRefused(error) ? (reason ?? refusal) : null;
  await AlertPage.showRefusal(title, words ? { status: 'refused', message: words } : failedResult(error));
  return isRefused(error);
}
