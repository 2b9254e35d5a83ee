import { DocumentsPage } from '../../forms/flow/DocumentsPage';
import { uploadPapers } from './changeFamily';

/** Takes the papers of somebody who has joined the family, or left it, without them. */
export const FamilyDocumentsPage = () => <DocumentsPage title="Dependants" upload={uploadPapers} />;
