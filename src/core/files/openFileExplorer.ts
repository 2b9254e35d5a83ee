import type { FileDetails } from '../models/FileDetails';
import { Permissions } from '../Permissions';
import { files } from '../platform/files';
import { pickers } from '../platform/pickers';
import { forMember } from '../session';
import { extensionOf, mimeMap, mimeOfName } from './mimeTypes';

const documentsAndPictures = [...new Set(Object.values(mimeMap))];

async function choose(): Promise<FileDetails | null> {
  if (!(await Permissions.requestReadPermission())) return null;
  const [picked] = await pickers.documents(documentsAndPictures);
  if (!picked) return null;
  const { name } = picked;
  return { name, extension: extensionOf(name), mime: mimeOfName(name), bytes: await files.read(picked) };
}

/** Lets the member choose a document or picture to attach. Null when she chooses none. */
export const openFileExplorer = (): Promise<FileDetails | null> => forMember(choose);
