import { recordsFromJson } from '../../core/records';
import { Document } from './documents/Document';
import { askProduct, productAddress, schemeCode } from './requests';

/** What the scheme has to read for all its members. */
export const getSchemeBrochures = (): Promise<Document[]> =>
  askProduct(productAddress('v1', 'documents', 'library', schemeCode()), (body) => recordsFromJson(Document, body));
