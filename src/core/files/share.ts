import { logData, type Subject } from '../log/usageLog';
import type { FileDetails } from '../models/FileDetails';
import { files } from '../platform/files';
import { sharing } from '../platform/sharing';

/** Opens the share sheet with a document. Some phones leave out the text. */
export async function shareFile({ name, bytes, mime }: FileDetails, text?: string): Promise<void> {
  await sharing.file(await files.write(name, bytes), { mimeType: mime ?? 'application/pdf', text });
}

/** Opens the share sheet with a picture and a text. */
export const sharePicture = (picture: FileDetails, text: string, mimeType: string): Promise<void> =>
  shareFile({ ...picture, mime: mimeType }, text);

/** Opens the share sheet with a text. `what` is for the usage log. */
export async function share(what: Subject, text: string): Promise<void> {
  void logData(what, text);
  await sharing.text(text);
}
