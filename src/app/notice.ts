import { isMissingCode } from '../core/isMissingCode';
import { cloud } from '../core/platform/cloud';
import { AlertPage } from '../kit/prompts/AlertPage';

/**
 * What goes wrong without anyone's notice ends in the crash report. In a browser it may be code that a tap needs and that
 * cannot be fetched: without a word the tap would seem to do nothing.
 */
export function notice(error: Error): void {
  cloud.recordError(error, 'non-fatal');
  if (isMissingCode(error)) void AlertPage.showNoConnection();
}
