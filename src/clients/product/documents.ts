import type { FileDetails } from '../../core/models/FileDetails';
import { recordsFromJson } from '../../core/records';
import { getPDF } from '../getPDF';
import { Document } from './documents/Document';
import { askProduct, productAddress, schemeCode } from './requests';

/** What the scheme has to read for all its members. */
export const getSchemeBrochures = (): Promise<Document[]> =>
  askProduct(productAddress('v1', 'documents', 'library', schemeCode()), (body) => recordsFromJson(Document, body));

/** One of them, or one that a link names. It may lie anywhere, so it is not told who asks. */
export const getBrochurePDF = (title: string, url: string | null): Promise<FileDetails> => getPDF(url, title, {});
