import { Platform } from 'react-native';
import { extensionOf, mimeOfName } from '../../core/files/mimeTypes';
import type { FileDetails } from '../../core/models/FileDetails';
import { files, type LocalFile } from '../../core/platform/files';
import { latin1 } from '../../core/platform/latin1';
import { bytesToBase64 } from '../../core/utils';

/** A file that the member picked: calls of the back ends take it as it is. */
export class PickedFile implements FileDetails {
  constructor(
    readonly name: string,
    readonly bytes: Uint8Array,
    /** Where it lies on the phone; a browser does not tell. */
    readonly path: string | null = null,
  ) {}

  get extension(): string {
    return extensionOf(this.name);
  }

  get mime(): string | null {
    return mimeOfName(this.name);
  }

  /** What its contents say; a name proves nothing. Some programs write a few bytes of their own before. */
  get isPdf(): boolean {
    return latin1(this.bytes.subarray(0, 1024)).includes('%PDF');
  }

  get base64(): string {
    return bytesToBase64(this.bytes);
  }

  /** With the keys, and in the order, in which answers hold it. */
  toJSON() {
    const { path, name, base64 } = this;
    return { path, name, base64 };
  }
}

export async function readPicked(file: LocalFile): Promise<PickedFile> {
  const path = Platform.OS === 'web' ? null : decodeURI(file.uri.replace('file://', ''));
  return new PickedFile(file.name, await files.read(file), path);
}
