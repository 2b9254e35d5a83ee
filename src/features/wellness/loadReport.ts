import { getHealthReport, getHtmlReport } from '../../clients/virtual-care/healthRecords';
import { failureReasonIn } from '../../core/http/errorMessage';
import { CallFailure } from '../../core/http/http';
import { isRefused } from '../../core/http/Refusal';

interface AssessmentReport {
  /** "PDF": a document in base64. "JSON": a web page. Others can't be shown. */
  mimeType: string | null;
  /** Null when the back end can't turn the report into a page. */
  content: string | null;
}

/** Null when the back end can't turn the report into a page. Rejects when it can't be reached. */
async function drawn(report: string): Promise<string | null> {
  try {
    return await getHtmlReport(report);
  } catch (failure) {
    if (isRefused(failure) || ['unreadable', 'not found'].includes(failureReasonIn(failure))) return null;
    throw failure;
  }
}

/** Rejects with "not found" when there is no report. */
export async function loadReport(assessmentID: string): Promise<AssessmentReport> {
  const [{ mimeType = null, report = null } = {}] = (await getHealthReport(assessmentID)).reports;
  if (!report) throw new CallFailure('not found');
  return { mimeType, content: mimeType === 'JSON' ? await drawn(report) : report };
}
