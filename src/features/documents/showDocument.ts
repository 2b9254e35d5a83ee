import { failedResult, failureReasonIn } from '../../core/http/errorMessage';
import type { FileDetails } from '../../core/models/FileDetails';
import { getString } from '../../core/Variables';
import { PDFPage } from '../../kit/documents/PDFPage';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { DID_NOT_LOAD } from '../../kit/prompts/LoadFailed';
import type { Task } from '../../kit/useTask';

export interface Wanted {
  title: string;
  fetch: () => Promise<FileDetails>;
  /** The text beside the spinner. */
  waiting: string;
  /** What the member can do when there is no such document. */
  advice: string;
}

/** Fetches a document and opens it, unless the member cancels. */
export async function showDocument({ run }: Task, { title, fetch, waiting, advice }: Wanted): Promise<void> {
  const { tryAgainContactSupport, documentNotFound, ok } = getString();
  try {
    PDFPage.nav(title, await run(fetch, waiting));
  } catch (error) {
    const trouble = failureReasonIn(error);
    if (trouble === 'cancelled') return;
    if (trouble === 'not found')
      await AlertPage.show(documentNotFound, advice, [ok], { asset: 'assets/images/no_data.png' });
    else if (trouble === 'no connection') await AlertPage.showNoConnection();
    else await AlertPage.showRefusal(DID_NOT_LOAD, failedResult(error, tryAgainContactSupport));
  }
}
