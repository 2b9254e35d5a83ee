import type { Files } from '../files';

const contents = new Map<string, Uint8Array>();

/** The phone's files, in memory. */
export const files: Files = {
  async write(name, bytes) {
    contents.set(name, bytes);
    return { name, uri: name };
  },
  async read({ uri }) {
    const bytes = contents.get(uri);
    if (!bytes) throw new Error('No such file');
    return bytes;
  },
  clear: () => contents.clear(),
};
