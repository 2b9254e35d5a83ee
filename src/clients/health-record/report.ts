import { CallFailure } from '../../core/http/http';
import type { FileDetails } from '../../core/models/FileDetails';
import { answerIn, fetchHealthRecord } from './requests';

/** The member's whole health record as a document to share. */
export async function getReportPDF(): Promise<FileDetails> {
  const { headers, bytes } = answerIn(await fetchHealthRecord('report'));
  if (!headers.get('content-type')?.includes('application/pdf')) throw new CallFailure('unreadable');
  return { name: 'Personal health record.pdf', extension: 'pdf', bytes };
}
