import { DocumentsPage } from '../../../forms/flow/DocumentsPage';
import { stayDocuments, TITLE } from './RequestAuthorisationsBloc';

/** Uploads documents for a stay that was requested earlier. */
export const HospitalDocumentsPage = () => <DocumentsPage title={TITLE} request={stayDocuments} />;
