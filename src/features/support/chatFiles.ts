import { type FileDetails, file } from '../../core/models/FileDetails';
import { parseJson } from '../../core/records';
import { SecureData } from '../../core/stores/SecureData';
import { uuid } from '../../core/utils';
import type { Message } from './Message';

/** Each file lies in an entry of its own, so that what is said after it has only words to seal. */
export const newFileEntry = (): string => `chatFile ${uuid()}`;

export const fileToJson = (details: FileDetails): string => JSON.stringify(file.write(details));

/** The file of a message, which may lie in the store; null when it has none. Fails when it cannot be had now. */
export async function fileOf({ fileDetails, fileEntry }: Message): Promise<FileDetails | null> {
  if (fileDetails || !fileEntry) return fileDetails;
  const kept = await SecureData.getData(fileEntry);
  if (kept === null) throw new Error('The file of a message is not in the store');
  return file.read(parseJson(kept), fileEntry);
}
