import { Platform } from 'react-native';
import { files, type LocalFile } from '../../core/platform/files';
import { bytesToBase64 } from '../../core/utils';

/** A picked file, with the keys and in the order in which it is sent. */
export interface PickedFile {
  /** Where it lies on the phone; a browser does not tell. */
  readonly path: string | null;
  /** With its extension. */
  readonly name: string;
  /** The whole contents. */
  readonly base64: string;
}

export async function readPicked(file: LocalFile): Promise<PickedFile> {
  const path = Platform.OS === 'web' ? null : decodeURI(file.uri.replace('file://', ''));
  return { path, name: file.name, base64: bytesToBase64(await files.read(file)) };
}
