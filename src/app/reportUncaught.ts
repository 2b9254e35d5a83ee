import { isMissingCode } from '../core/isMissingCode';
import { cloud } from '../core/platform/cloud';
import { AlertPage } from '../kit/prompts/AlertPage';

/**
 * Reports uncaught errors. One may be a failed download of code that a tap needs: without a message the tap would seem
 * to do nothing.
 */
export function reportUncaught(error: Error): void {
  cloud.recordError(error, 'non-fatal');
  if (isMissingCode(error)) void AlertPage.showNoConnection();
}
