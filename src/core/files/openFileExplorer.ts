import type { FileDetails } from '../models/FileDetails';
import { Permissions } from '../native/Permissions';
import { files } from '../platform/files';
import { pickers } from '../platform/pickers';
import { sameMember } from '../session';
import { extensionOf, mimeMap, mimeOfName } from './mimeTypes';

const documentsAndPictures = [...new Set(Object.values(mimeMap))];

/** Lets the member choose a document or picture to attach. Null when they choose none, or are signed out meanwhile. */
export async function openFileExplorer(): Promise<FileDetails | null> {
  if (!(await Permissions.requestReadPermission())) return null;
  const isSameMember = sameMember();
  const [picked] = await pickers.documents(documentsAndPictures);
  if (!picked || !isSameMember()) return null;
  const { name } = picked;
  return { name, extension: extensionOf(name), mime: mimeOfName(name), bytes: await files.read(picked) };
}
