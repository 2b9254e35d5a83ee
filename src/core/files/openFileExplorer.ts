import type { FileDetails } from '../models/FileDetails';
import { Permissions } from '../Permissions';
import { files, type LocalFile } from '../platform/files';
import { type PictureSource, pickers } from '../platform/pickers';
import { pictures } from '../platform/pictures';
import { forMember } from '../session';
import { extensionOf, mimeMap, mimeOfName } from './mimeTypes';

export type FileSource = PictureSource | 'files';

const documentsAndPictures = [...new Set(Object.values(mimeMap))];

/** An iPhone's photos have a format that the back ends don't know, so all become JPEGs. */
async function takePhoto(source: PictureSource): Promise<LocalFile | null> {
  const photo = await pickers.picture(source);
  return photo && { ...(await pictures.open(photo)), name: `${photo.name.replace(/\.\w+$/, '')}.jpg` };
}

async function choose(source: FileSource): Promise<FileDetails | null> {
  if (!(await Permissions.requestReadPermission())) return null;
  const picked = source === 'files' ? (await pickers.documents(documentsAndPictures))[0] : await takePhoto(source);
  if (!picked) return null;
  const { name } = picked;
  return { name, extension: extensionOf(name), mime: mimeOfName(name), bytes: await files.read(picked) };
}

/** Lets the member choose a document or picture to attach. Null when she chooses none. */
export const openFileExplorer = (source: FileSource = 'files'): Promise<FileDetails | null> =>
  forMember(() => choose(source));
