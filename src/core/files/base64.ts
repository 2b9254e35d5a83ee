import type { FileDetails } from '../models/FileDetails';
import { files, type LocalFile } from '../platform/files';
import { latin1 } from '../platform/latin1';
import { base64ToBytes, bytesToBase64 } from '../utils';
import { mimeOfName } from './mimeTypes';

/** The contents as a data URL, or as plain base64 for back ends that need it. Fails for an unknown type of file. */
export async function fileToBase64(file: LocalFile, { withMime = true } = {}): Promise<string> {
  const base64 = bytesToBase64(await files.read(file));
  if (!withMime) return base64;
  const mime = mimeOfName(file.name);
  if (!mime) throw new Error('A file of unknown type');
  return `data:${mime};base64,${base64}`;
}

/** Back ends send reports in base64, mostly encoded twice. */
export function pdfFromBase64(title: string, base64: string, { multiBase64 = true } = {}): FileDetails {
  const once = base64ToBytes(base64);
  return { name: `${title}.pdf`, extension: 'pdf', bytes: multiBase64 ? base64ToBytes(latin1(once)) : once };
}
