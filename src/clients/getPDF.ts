import { CallFailure } from '../core/http/http';
import type { FileDetails } from '../core/models/FileDetails';
import { Variables } from '../core/Variables';
import { type Address, fetchReply } from './ask';

/** A document of the signed-in member. Rejects with the word "not found" when there is none, also for an empty one. */
export async function getPDF(address: Address, name: string): Promise<FileDetails> {
  const { bytes } = await fetchReply(address, { headers: Variables.primaryUser?.credentials });
  if (bytes.length === 0) throw new CallFailure('not found');
  return { name: `${name}.pdf`, extension: 'pdf', bytes };
}
