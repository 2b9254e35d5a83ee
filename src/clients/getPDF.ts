import { CallFailure, type Fields } from '../core/http/http';
import type { FileDetails } from '../core/models/FileDetails';
import { Variables } from '../core/Variables';
import { type Address, fetchReply } from './ask';

/**
 * A document, asked for in the signed-in member's name unless the headers say otherwise. Rejects with the word
 * "not found" when there is none, also for an empty one.
 */
export async function getPDF(
  address: Address,
  name: string,
  headers: Fields | undefined = Variables.primaryUser?.credentials,
): Promise<FileDetails> {
  const { bytes } = await fetchReply(address, { headers });
  if (bytes.length === 0) throw new CallFailure('not found');
  return { name: `${name}.pdf`, extension: 'pdf', bytes };
}
