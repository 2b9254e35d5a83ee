import { Platform } from 'react-native';
import { extensionOf, mimeOfName } from '../../core/files/mimeTypes';
import type { FileDetails } from '../../core/models/FileDetails';
import { files, type LocalFile } from '../../core/platform/files';
import { latin1 } from '../../core/platform/latin1';
import { bytesToBase64 } from '../../core/utils';

/** A file that the member picked, in the form that back-end calls accept. */
export class PickedFile implements FileDetails {
  constructor(
    readonly name: string,
    readonly bytes: Uint8Array,
    /** Its path on the phone; null in a browser. */
    readonly path: string | null = null,
  ) {}

  get extension(): string {
    return extensionOf(this.name);
  }

  get mime(): string | null {
    return mimeOfName(this.name);
  }

  /** Checks the content, because a file name proves nothing. Some programs write a few bytes before the header. */
  get isPdf(): boolean {
    return latin1(this.bytes.subarray(0, 1024)).includes('%PDF');
  }

  get base64(): string {
    return bytesToBase64(this.bytes);
  }

  /** The keys, in the order that answers need. */
  toJSON() {
    const { path, name, base64 } = this;
    return { path, name, base64 };
  }
}

export async function readPicked(file: LocalFile): Promise<PickedFile> {
  const path = Platform.OS === 'web' ? null : decodeURI(file.uri.replace('file://', ''));
  return new PickedFile(file.name, await files.read(file), path);
}
