import type { Files } from './files';

const addresses = new Map<string, string>();

function forget(name: string): void {
  URL.revokeObjectURL(addresses.get(name) ?? '');
  addresses.delete(name);
}

/** In a browser files last as long as the page. */
export const files: Files = {
  async write(name, bytes) {
    forget(name);
    const uri = URL.createObjectURL(new Blob([bytes.slice()]));
    addresses.set(name, uri);
    return { name, uri };
  },
  read: async ({ uri }) => new Uint8Array(await (await fetch(uri)).arrayBuffer()),
  clear: () => {
    for (const name of addresses.keys()) forget(name);
  },
};
