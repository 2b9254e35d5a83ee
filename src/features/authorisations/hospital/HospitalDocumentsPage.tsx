import { usePage } from '../../../core/Nav';
import { DocumentsPage } from '../../../forms/flow/DocumentsPage';
import { TITLE, uploadDocuments } from './RequestAuthorisationsBloc';

/** Takes the documents of a stay that was asked for without them. */
export function HospitalDocumentsPage() {
  const { reference = '' } = usePage().args;
  return <DocumentsPage title={TITLE} upload={(documents) => uploadDocuments(documents, reference)} />;
}
