import { getReportPDF } from '../../../clients/health-record/report';
import { shareFile } from '../../../core/files/share';
import { AlertPage } from '../../../kit/prompts/AlertPage';

const WARNING =
  'Please note that the PHR is not password protected. By sharing your information, you acknowledge the sensitivity of the data being shared and assume responsibility for the sharing process.';

/** Hands the whole record to another app, once the member knows that everybody can read it there. */
export async function sharePdfFile(): Promise<void> {
  const answer = await AlertPage.show('Share my full PHR', WARNING, ['Share now', 'Cancel']);
  if (answer !== 0) return;
  await shareFile(await getReportPDF(), WARNING);
}
