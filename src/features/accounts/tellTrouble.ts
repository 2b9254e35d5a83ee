import { Refusal } from '../../clients/sign-on/requests';
import { CallFailure } from '../../core/http/http';
import { getString } from '../../core/Variables';
import { AlertPage } from '../../kit/prompts/AlertPage';

/** Tells the member that there was no connection, if that is why a try failed. Answers whether there is more to tell. */
export async function hasMoreToTell(error: unknown): Promise<boolean> {
  const trouble = error instanceof CallFailure ? error.outcome : null;
  if (trouble === 'cancelled') return false;
  if (trouble !== 'no connection' && trouble !== 'timed out') return true;
  await AlertPage.showFailure(getString().noConnection, getString().tryAgain);
  return false;
}

interface Words {
  title: string;
  /** Where the back end gives no reason. */
  message: string;
}

const unexpected: Words = { title: 'Error', message: 'Oops! Something went wrong.\nPlease try again later.' };

/** Tells the member why a try failed, in the back end's own words if it has any. Answers whether it was an answer at all. */
export async function tellTrouble(error: unknown, { title, message }: Partial<Words> = {}): Promise<boolean> {
  if (!(await hasMoreToTell(error))) return false;
  const reason = error instanceof Refusal && error.reason;
  if (reason) await AlertPage.showFailure(title ?? unexpected.title, reason);
  else await AlertPage.showFailure(message && title ? title : unexpected.title, message ?? unexpected.message);
  return true;
}
