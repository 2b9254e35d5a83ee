import { readFile } from 'node:fs/promises';
import { extname, join } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';
import { type Incoming, pathOf, type Reply } from './router.ts';

const MIME_TYPES: Record<string, string> = {
  '.css': 'text/css; charset=utf-8',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.map': 'application/json; charset=utf-8',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.wasm': 'application/wasm',
  '.woff2': 'font/woff2',
};

const COMPRESSED_ALREADY = new Set(['.jpg', '.png', '.woff2']);

/** Files with a content hash in their name never change, so browsers may cache them for ever. */
const HASHED_NAME = /[.-][0-9a-f]{32}\./;

type Encoding = 'br' | 'gzip';

const compressors: Record<Encoding, (content: Buffer) => Promise<Buffer>> = {
  // The highest quality saves 10 % more, but takes seconds for the app's script.
  br: (content) => promisify(brotliCompress)(content, { params: { [constants.BROTLI_PARAM_QUALITY]: 6 } }),
  gzip: (content) => promisify(gzip)(content),
};

/** Serves the built web app from `folder`. Undefined when there is no such file. */
export function createAppFiles(folder: string) {
  const compressed = new Map<string, Promise<Buffer>>();

  function compress(name: string, content: Buffer, encoding: Encoding): Promise<Buffer> {
    if (!HASHED_NAME.test(name)) return compressors[encoding](content);
    const key = `${encoding} ${name}`;
    const result = compressed.get(key) ?? compressors[encoding](content);
    compressed.set(key, result);
    return result;
  }

  return async (incoming: Incoming): Promise<Reply | undefined> => {
    const name = fileName(incoming);
    const content = name && (await readFile(join(folder, name)).catch(() => undefined));
    if (!content) return undefined;

    const encoding = COMPRESSED_ALREADY.has(extname(name)) ? undefined : acceptedEncoding(incoming);
    return {
      status: 200,
      headers: {
        'content-type': MIME_TYPES[extname(name)] ?? 'application/octet-stream',
        'cache-control': HASHED_NAME.test(name) ? 'public, max-age=31536000, immutable' : 'no-cache',
        vary: 'accept-encoding',
        ...(encoding && { 'content-encoding': encoding }),
      },
      body: encoding ? await compress(name, content, encoding) : content,
    };
  };
}

/** An address without a file extension is a page of the app, and gets `index.html`. */
function fileName(incoming: Incoming): string | undefined {
  if (incoming.method !== 'GET') return undefined;
  // Joining with "/" first keeps ".." from leaving the folder.
  const path = join('/', decodeURIComponent(pathOf(incoming)));
  return extname(path) ? path : '/index.html';
}

function acceptedEncoding({ headers }: Incoming): Encoding | undefined {
  const accepted = String(headers['accept-encoding']);
  return (['br', 'gzip'] as const).find((encoding) => accepted.includes(encoding));
}
