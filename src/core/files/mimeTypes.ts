import { latin1 } from '../platform/latin1';

/** The files that members can attach: MIME types by extension. */
export const mimeMap: Readonly<Record<string, string>> = {
  pdf: 'application/pdf',
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  png: 'image/png',
};

/** Keeps upper and lower case. Returns the whole name when it has no dot. */
export const extensionOf = (name: string): string => name.slice(name.lastIndexOf('.') + 1);

export function mimeOfName(name: string): string | null {
  const extension = extensionOf(name).toLowerCase();
  return Object.hasOwn(mimeMap, extension) ? (mimeMap[extension] ?? null) : null;
}

/** The first bytes of each type of file. */
const beginnings: readonly [string, RegExp][] = [
  ['application/pdf', /^%PDF-/],
  ['image/jpeg', /^\xff\xd8\xff/],
  ['image/png', /^\x89PNG\r\n/],
  ['image/gif', /^GIF8[79]a/],
  ['image/webp', /^RIFF.{4}WEBP/s],
];

/** For files without a name. */
export function mimeOfBytes(bytes: Uint8Array): string | null {
  const start = latin1(bytes.subarray(0, 16));
  return beginnings.find(([, beginning]) => beginning.test(start))?.[0] ?? null;
}
