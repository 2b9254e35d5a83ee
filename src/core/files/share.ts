import { logData } from '../log/journey';
import type { FileDetails } from '../models/FileDetails';
import { files } from '../platform/files';
import { sharing } from '../platform/sharing';

/** Hands a picture with a few words to another app. */
export async function sharePicture({ name, bytes }: FileDetails, text: string, mimeType: string): Promise<void> {
  await sharing.file(await files.write(name, bytes), { mimeType, text });
}

/** Hands a document to another app, with a few words where the phone takes them along. */
export async function shareFile({ name, bytes, mime }: FileDetails, text?: string): Promise<void> {
  await sharing.file(await files.write(name, bytes), { mimeType: mime ?? 'application/pdf', text });
}

/** Hands a text to another app. The label says what was shared, for the record. */
export async function share(label: string, text: string): Promise<void> {
  void logData(label, text);
  await sharing.text(text);
}
