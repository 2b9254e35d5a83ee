import { DocumentsPage } from '../../../forms/flow/DocumentsPage';
import { STAY_TITLE, stayDocuments } from './stayRequest';

/** Uploads documents for a stay that was requested earlier. */
export const HospitalDocumentsPage = () => <DocumentsPage title={STAY_TITLE} request={stayDocuments} />;
