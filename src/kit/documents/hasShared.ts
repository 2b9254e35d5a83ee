import { getString } from '../../core/Variables';
import { AlertPage } from '../prompts/AlertPage';

/** Whether a document could be shared. If not, an alert says so. */
export async function hasShared(share: () => Promise<unknown>): Promise<boolean> {
  try {
    await share();
    return true;
  } catch {
    await AlertPage.showFailure('', getString().tryAgainContactSupport);
    return false;
  }
}
