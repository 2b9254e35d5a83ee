import { DocumentsPage } from '../../../forms/flow/DocumentsPage';
import { stayDocuments, TITLE } from './stayRequest';

/** Uploads documents for a stay that was requested earlier. */
export const HospitalDocumentsPage = () => <DocumentsPage title={TITLE} request={stayDocuments} />;
