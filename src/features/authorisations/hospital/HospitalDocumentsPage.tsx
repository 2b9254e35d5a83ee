import { usePage } from '../../../core/Nav';
import { DocumentsPage } from '../../../forms/flow/DocumentsPage';
import { TITLE, uploadFor } from './RequestAuthorisationsBloc';

/** Uploads documents for a stay that was requested earlier. */
export function HospitalDocumentsPage() {
  const { reference = '' } = usePage().args;
  return <DocumentsPage title={TITLE} upload={uploadFor(reference)} />;
}
