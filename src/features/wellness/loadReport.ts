import { getHealthReport, getHtmlReport } from '../../clients/virtual-care/healthRecords';
import { isRefused } from '../../core/http/Refusal';
import { troubleIn } from '../../kit/Load';

interface AssessmentReport {
  /** "PDF": a document in base64. "JSON": a web page. The app shows no other kind. */
  mimeType: string | null;
  /** Null: there is nothing to show. */
  content: string | null;
}

/** Null for a report of which no page can be made. While the back end cannot be reached, nobody knows. */
async function drawn(report: string): Promise<string | null> {
  try {
    return await getHtmlReport(report);
  } catch (failure) {
    if (isRefused(failure) || ['unreadable', 'not found'].includes(troubleIn(failure))) return null;
    throw failure;
  }
}

/** What one assessment has found, ready to be shown. */
export async function loadReport(assessmentID: string): Promise<AssessmentReport> {
  const [{ mimeType = null, report = null } = {}] = (await getHealthReport(assessmentID)).reports;
  return { mimeType, content: mimeType === 'JSON' && report ? await drawn(report) : report };
}
