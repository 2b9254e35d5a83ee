import { CallFailure, type HttpFields } from '../core/http/http';
import type { FileDetails } from '../core/models/FileDetails';
import { latin1 } from '../core/platform/latin1';
import { Variables } from '../core/Variables';
import { fetchReply, type Url } from './call';

/** Some documents have a few bytes before "%PDF". */
const isPDF = (bytes: Uint8Array): boolean => latin1(bytes.subarray(0, 1024)).includes('%PDF');

/**
 * Downloads a document with the signed-in member's credentials, unless the headers say otherwise. Rejects with "not
 * found" if it isn't a PDF: an error page may have a good status.
 */
export async function getPDF(
  address: Url,
  name: string,
  headers: HttpFields | undefined = Variables.primaryUser?.credentials,
): Promise<FileDetails> {
  const { bytes } = await fetchReply(address, { headers });
  if (!isPDF(bytes)) throw new CallFailure('not found');
  return { name: `${name}.pdf`, extension: 'pdf', bytes };
}
