import { DocumentsPage } from '../../forms/flow/DocumentsPage';
import { familyDocuments } from './changeFamily';

/** Uploads documents that are still missing after a dependant was added or removed. */
export const FamilyDocumentsPage = () => <DocumentsPage title="Dependants" request={familyDocuments} />;
