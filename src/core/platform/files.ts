import { Directory, File, Paths } from 'expo-file-system';
import { debug } from '../log/debug';
import { nameOnDisk } from './nameOnDisk';

/** A file at hand: picked by the member or made by the app. */
export interface LocalFile {
  readonly name: string;
  /** Where pictures and the phone's services find the contents. */
  readonly uri: string;
}

export interface Files {
  /** Keeps the contents under this name. An earlier file of the name is replaced. */
  write(name: string, bytes: Uint8Array): Promise<LocalFile>;
  read(file: LocalFile): Promise<Uint8Array>;
  /** Removes every file that was written, picked or taken. Never fails. */
  clear(): void;
}

/** Files lie unsealed, so that other apps can be handed them: no place for what has to last. */
const folder = () => new Directory(Paths.cache, 'documents');

/** Where the phone's pickers and its share view leave their copies. */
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
    const file = new File(folder(), nameOnDisk(name));
    await file.write(bytes);
    return { name, uri: file.uri };
  },
  read: ({ uri }) => new File(uri).bytes(),
  clear: () => [folder(), ...copies.map((name) => new Directory(Paths.cache, name))].forEach(remove),
};
