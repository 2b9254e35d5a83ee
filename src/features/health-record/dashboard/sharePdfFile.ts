import { getReportPDF } from '../../../clients/health-record/report';
import { loadAndShare } from '../../../kit/documents/loadAndShare';
import { AlertPage } from '../../../kit/prompts/AlertPage';

const WARNING =
  'Please note that the PHR is not password protected. By sharing your information, you acknowledge the sensitivity of the data being shared and assume responsibility for the sharing process.';

/** Shares the whole record as a PDF, after a warning that the file has no password. */
export async function sharePdfFile(): Promise<void> {
  const answer = await AlertPage.show('Share my full PHR', WARNING, ['Share now', 'Cancel']);
  if (answer !== 0) return;
  await loadAndShare(getReportPDF, WARNING);
}
