import { getString } from '../../core/Variables';
import { AlertPage } from '../prompts/AlertPage';

/** Whether a document could be shared. If not, an alert says so. */
export async function hasShared(share: () => Promise<unknown>): Promise<boolean> {
  try {
    await share();
    return true;
  } catch {
    const { ok, tryAgainContactSupport } = getString();
    await AlertPage.show('', tryAgainContactSupport, [ok], { success: false });
    return false;
  }
}
