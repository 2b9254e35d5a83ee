import { type Kind, nested, record, text } from '../records';
import { base64ToBytes, bytesToBase64 } from '../utils';

/** A file whose contents the app holds itself. */
export interface FileDetails {
  /** With its extension. */
  name: string;
  /** Without the dot, as it stands in the name. */
  extension: string;
  /** Absent when nobody has told. */
  mime?: string | null;
  bytes: Uint8Array;
}

class StoredFile extends record({ mime: text, extension: text, name: text, size: text, base64String: text }) {}

/** A file within a record. */
export const file: Kind<FileDetails | null> = {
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
};
