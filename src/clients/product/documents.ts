import type { FileDetails } from '../../core/models/FileDetails';
import { recordsFromJson } from '../../core/records';
import { getPDF } from '../getPDF';
import { Document } from './documents/Document';
import { callProduct, productAddress, schemeCode } from './requests';

/** The scheme's documents for all its members. */
export const getSchemeBrochures = (): Promise<Document[]> =>
  callProduct(productAddress('v1', 'documents', 'library', schemeCode()), (body) => recordsFromJson(Document, body));

/** A brochure, or a document that a link names. It may be on any host, so the request has no credentials. */
export const getBrochurePDF = (title: string, url: string | null): Promise<FileDetails> => getPDF(url, title, {});
