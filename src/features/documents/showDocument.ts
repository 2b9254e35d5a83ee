import { CallFailure } from '../../core/http/http';
import type { FileDetails } from '../../core/models/FileDetails';
import { getString } from '../../core/Variables';
import { PDFPage } from '../../kit/documents/PDFPage';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { DID_NOT_LOAD } from '../../kit/prompts/Notice';
import { MedicalAidBloc } from '../member';

interface Wanted {
  title: string;
  fetch: () => Promise<FileDetails>;
  /** What the member reads while it is fetched. */
  waiting: string;
  /** What she can do when there is none. */
  advice: string;
}

let latest: Wanted | null = null;

/** Fetches a document and opens it. One that the member no longer waits for is dropped. */
export async function showDocument(wanted: Wanted): Promise<void> {
  const { loadingText } = MedicalAidBloc.instance;
  const { noConnection, tryAgainContactSupport, documentNotFound, ok } = getString();
  latest = wanted;
  loadingText.setValue(wanted.waiting);
  const found = await wanted
    .fetch()
    .catch((error: unknown) => (error instanceof CallFailure ? error.outcome : 'failed'));
  if (wanted !== latest || loadingText.latest === null) return;
  loadingText.setValue(null);
  if (typeof found !== 'string') PDFPage.nav(wanted.title, found);
  else if (found === 'not found')
    await AlertPage.show(documentNotFound, wanted.advice, [ok], { asset: 'assets/images/no_data.png' });
  else await AlertPage.showFailure(found === 'no connection' ? noConnection : DID_NOT_LOAD, tryAgainContactSupport);
}
