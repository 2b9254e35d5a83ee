import { type Kind, nested, record, text } from '../records';
import { base64ToBytes, bytesToBase64 } from '../utils';

/** A file with its contents in memory. */
export interface FileDetails {
  /** With its extension. */
  name: string;
  /** Without the dot, in the same case as in the name. */
  extension: string;
  /** Null or missing when it is unknown. */
  mime?: string | null;
  bytes: Uint8Array;
}

class StoredFile extends record({ mime: text, extension: text, name: text, size: text, base64String: text }) {}

/** A file within a record, stored as base64. */
export const file = {
  read: (value, where) => {
    const stored = nested(StoredFile).read(value, where);
    if (!stored) return null;
    const { name, extension, mime, base64String } = stored;
    return { name: name ?? '', extension: extension ?? '', mime, bytes: base64ToBytes(base64String ?? '') };
  },
  write: (details) => {
    if (!details) return null;
    const { bytes, ...described } = details;
    return new StoredFile({ ...described, size: String(bytes.length), base64String: bytesToBase64(bytes) }).toMap();
  },
} satisfies Kind<FileDetails | null>;
