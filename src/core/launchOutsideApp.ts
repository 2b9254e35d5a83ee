import { debug } from './log/debug';
import { type LogOptions, logData } from './log/usageLog';
import { links } from './platform/links';

/**
 * Opens a link in the browser, dialler or mail app. The label says where the tap came from.
 * Never fails, and doesn't wait for the report: browsers open a link only right after the tap.
 */
export async function launchOutsideApp(label: string, link: string, options?: LogOptions): Promise<void> {
  debug('launchOutsideApp', `${link} ${label}`);
  void logData(label, link, options);
  try {
    await links.open(link);
  } catch (error) {
    debug('launchOutsideApp', error);
  }
}
