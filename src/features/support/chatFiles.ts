import { type FileDetails, file } from '../../core/models/FileDetails';
import { parseJson } from '../../core/records';
import { SecureData } from '../../core/stores/SecureData';
import { uuid } from '../../core/utils';
import type { Message } from './Message';

/** Each file has an entry of its own. Otherwise every new message would encrypt all files again. */
export const newFileEntry = (): string => `chatFile ${uuid()}`;

export const fileToJson = (details: FileDetails): string => JSON.stringify(file.write(details));

/** Null when the message has no file. Rejects when the stored file can't be read. */
export async function fileOf({ fileDetails, fileEntry }: Message): Promise<FileDetails | null> {
  if (fileDetails || !fileEntry) return fileDetails;
  const kept = await SecureData.getData(fileEntry);
  if (kept === null) throw new Error('The file of a message is not in the store');
  return file.read(parseJson(kept), fileEntry);
}
