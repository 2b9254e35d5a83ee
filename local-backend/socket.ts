import { createHash } from 'node:crypto';
import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';
import { isForUs, isFromUs } from './originCheck.ts';

/** The constant of the WebSocket handshake. */
const PROTOCOL_KEY = '258EAFA5-E914-47DA-95CA-C5AB0DC85B11';

const TEXT = 0x1;
const CLOSE = 0x8;
/** Special lengths: the real length follows in two or eight bytes. */
const TWO_BYTES = 126;
const EIGHT_BYTES = 127;
const TOO_BIG = Buffer.from([0x03, 0xf1]);

interface Frame {
  kind: number;
  content: Buffer;
  /** Size of the whole frame in bytes. */
  size: number;
}

/** WebSockets for chats. `talk` returns the replies to a message. */
export function createSockets(talk: (text: string, origin: string) => string[]) {
  const open = new Set<Duplex>();
  return {
    /** Handles the upgrade of a connection. */
    accept({ url, headers }: IncomingMessage, socket: Duplex): void {
      const key = headers['sec-websocket-key'];
      if (url !== '/ws' || !key || !isForUs(headers) || !isFromUs(headers)) {
        socket.destroy();
        return;
      }
      open.add(socket.on('close', () => open.delete(socket)).on('error', () => socket.destroy()));
      const proof = createHash('sha1')
        .update(key + PROTOCOL_KEY)
        .digest('base64');
      const answer = ['HTTP/1.1 101 Switching Protocols', 'Upgrade: websocket', 'Connection: Upgrade'];
      socket.write([...answer, `Sec-WebSocket-Accept: ${proof}`, '', ''].join('\r\n'));
      listen(socket, (text) => {
        try {
          for (const said of talk(String(text), `http://${headers.host}`)) socket.write(frame(TEXT, Buffer.from(said)));
        } catch (error) {
          // An unreadable message closes this socket, not the server.
          console.error(error);
          socket.destroy();
        }
      });
    },

    closeAll(): void {
      for (const socket of open) socket.destroy();
    },
  };
}

function listen(socket: Duplex, hear: (text: Buffer) => void): void {
  let received = Buffer.alloc(0);
  socket.on('data', (bytes: Buffer) => {
    received = Buffer.concat([received, bytes]);
    for (let next = readFrame(received); next; next = readFrame(received)) {
      received = received.subarray(next.size);
      if (next.kind === TEXT) hear(next.content);
      // A close frame is echoed.
      else if (next.kind === CLOSE) socket.end(frame(CLOSE, next.content));
    }
  });
}

/** The first frame; undefined while it is incomplete. A message over 64 KB closes the socket. */
function readFrame(bytes: Buffer): Frame | undefined {
  if (bytes.length < 4) return undefined;
  const short = bytes.readUInt8(1) & 0x7f;
  if (short === EIGHT_BYTES) return { kind: CLOSE, content: TOO_BIG, size: bytes.length };
  const start = short === TWO_BYTES ? 4 : 2;
  const length = short === TWO_BYTES ? bytes.readUInt16BE(2) : short;
  const size = start + 4 + length;
  if (bytes.length < size) return undefined;
  // Frames from clients are masked.
  const mask = bytes.subarray(start, start + 4);
  const content = bytes.subarray(start + 4, size).map((byte, at) => byte ^ (mask[at % 4] ?? 0));
  return { kind: bytes.readUInt8(0) & 0x0f, content: Buffer.from(content), size };
}

function frame(kind: number, content: Buffer): Buffer {
  const isLong = content.length >= TWO_BYTES;
  const head = Buffer.alloc(isLong ? 4 : 2);
  head.writeUInt8(0x80 | kind, 0);
  head.writeUInt8(isLong ? TWO_BYTES : content.length, 1);
  if (isLong) head.writeUInt16BE(content.length, 2);
  return Buffer.concat([head, content]);
}
