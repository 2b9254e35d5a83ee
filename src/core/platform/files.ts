import { Directory, File, Paths } from 'expo-file-system';
import { debug } from '../log/debug';
import { safeFileName } from './safeFileName';

/** A file that the member picked or the app made. */
export interface LocalFile {
  readonly name: string;
  /** The address for images and the phone's services. */
  readonly uri: string;
}

export interface Files {
  /** Replaces an earlier file of the same name. */
  write(name: string, bytes: Uint8Array): Promise<LocalFile>;
  read(file: LocalFile): Promise<Uint8Array>;
  /** Removes every file that was written, picked or photographed. Never fails. */
  clear(): void;
}

/** These files aren't encrypted, because other apps must be able to read them. Don't store lasting data here. */
const folder = () => new Directory(Paths.cache, 'documents');

/** The folders where the phone's pickers and its share sheet leave copies. */
const copies = ['DocumentPicker', 'ImagePicker', 'ImageManipulator', 'expo-sharing-tmp'];

function remove(directory: Directory): void {
  try {
    if (directory.exists) directory.delete();
  } catch (error) {
    debug('files', error);
  }
}

export const files: Files = {
  async write(name, bytes) {
    folder().create({ intermediates: true, idempotent: true });
    const file = new File(folder(), safeFileName(name));
    await file.write(bytes);
    return { name, uri: file.uri };
  },
  read: ({ uri }) => new File(uri).bytes(),
  clear: () => [folder(), ...copies.map((name) => new Directory(Paths.cache, name))].forEach(remove),
};
