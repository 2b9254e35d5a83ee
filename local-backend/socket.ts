import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';
import { type WebSocket, WebSocketServer } from 'ws';
import { isForUs, isFromUs } from './originCheck.ts';

const LONGEST_MESSAGE = 64 * 1024;

/** WebSockets for chats. `talk` returns the replies to a message. */
export function createSockets(talk: (text: string, origin: string) => string[]) {
  const sockets = new WebSocketServer({ noServer: true, path: '/ws', maxPayload: LONGEST_MESSAGE });

  function serve(socket: WebSocket, origin: string): void {
    socket.on('error', () => socket.terminate());
    socket.on('message', (text) => {
      try {
        for (const said of talk(String(text), origin)) socket.send(said);
      } catch (error) {
        // An unreadable message closes this socket, not the server.
        console.error(error);
        socket.terminate();
      }
    });
  }

  return {
    /** Handles the upgrade of a connection. */
    accept(request: IncomingMessage, connection: Duplex, head: Buffer): void {
      const { headers } = request;
      if (sockets.shouldHandle(request) && isForUs(headers) && isFromUs(headers))
        sockets.handleUpgrade(request, connection, head, (socket) => serve(socket, `http://${headers.host}`));
      else connection.destroy();
    },

    closeAll(): void {
      for (const socket of sockets.clients) socket.terminate();
    },
  };
}
