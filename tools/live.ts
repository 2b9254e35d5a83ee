import { once } from 'node:events';
import { request as ask, createServer } from 'node:http';
import { type AddressInfo, connect } from 'node:net';
import { BACK_END, startLocalBackend } from '../local-backend/index.ts';
import { copyViewerParts, localSettings } from './build.mjs';
import { fail, run } from './run.mjs';

/** Starts the bundler's own server, which sends pages what has changed. Resolves to its port. */
function startBundler(): Promise<number> {
  const { promise, resolve } = Promise.withResolvers<number>();
  let start = '';
  let port: string | undefined;
  const hear = (text: string) => {
    if (port) return void process.stdout.write(text);
    start += text;
    port = /Waiting on \S+:(\d+)/.exec(start)?.[1];
    if (port) resolve(Number(port));
  };
  const options = { quiet: true, hear, env: localSettings() };
  void run('expo', ['start', '--localhost', '--port', '0'], options).then(() => fail(start));
  return promise;
}

/** Serves the app from its sources. Pages and back ends share one address, as everywhere else. */
export async function startLive(port: number) {
  copyViewerParts();
  const { url, signIns } = await startLocalBackend();
  let bundler = 0;
  const portFor = (path = '') => (path === '/ws' || BACK_END.test(path) ? Number(new URL(url).port) : bundler);

  const door = createServer((request, response) => {
    const { method, url: path } = request;
    // On a connection that is used again, a browser silently repeats a request that fails.
    const headers = { ...request.headers, connection: 'close' };
    const passedOn = ask({ port: portFor(path), method, path, headers }, (reply) => {
      response.writeHead(reply.statusCode ?? 502, reply.headers);
      reply.pipe(response);
    });
    passedOn.on('error', () => response.destroy());
    request.pipe(passedOn);
  });
  door.on('upgrade', ({ url: path, rawHeaders }, socket, first) => {
    const other = connect(portFor(path), '127.0.0.1');
    const lines = rawHeaders.map((text, place) => (place % 2 === 0 ? `\r\n${text}: ` : text));
    other.write(`GET ${path} HTTP/1.1${lines.join('')}\r\n\r\n`);
    other.write(first);
    other.on('error', () => socket.destroy()).pipe(socket);
    socket.on('error', () => other.destroy()).pipe(other);
  });
  door.listen(port, '127.0.0.1');
  await once(door, 'listening');
  bundler = await startBundler();
  return { url: `http://127.0.0.1:${(door.address() as AddressInfo).port}`, signIns };
}
