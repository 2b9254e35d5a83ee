import { debug } from './log/debug';
import { logData, type Subject } from './log/usageLog';
import { links } from './platform/links';

/**
 * Opens a link in the browser, dialler or mail app. `from` says where the tap came from.
 * Never fails, and doesn't wait for the report: browsers open a link only right after the tap.
 */
export async function launchOutsideApp(from: Subject, link: string): Promise<void> {
  debug('launchOutsideApp', link);
  void logData(from, link);
  try {
    await links.open(link);
  } catch (error) {
    debug('launchOutsideApp', error);
  }
}
