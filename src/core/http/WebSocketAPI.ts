import type { Observer } from '../Observer';
import { environment } from '../platform/environment';
import { onMemberChange } from '../session';
import { CallFailure } from './http';

const RETRY_AFTER = 3_000;

let heard: Observer<string | null> | null = null;
/** The connection that is open or being opened. */
let connection: Promise<WebSocket> | null = null;
let retry: ReturnType<typeof setTimeout> | undefined;
/** Oldest first. */
const unsent: string[] = [];

/** Sleep and a change of network cut connections, so a lost one is opened again. */
async function connect(): Promise<WebSocket> {
  if (connection) return connection;
  clearTimeout(retry);
  const socket = new WebSocket(environment.chatSocketUrl);
  const opening = new Promise<WebSocket>((resolve, reject) => {
    socket.onopen = () => resolve(socket);
    socket.onclose = () => {
      reject(new CallFailure('no connection'));
      if (connection !== opening) return;
      connection = null;
      retry = setTimeout(sendUnsent, RETRY_AFTER);
    };
  });
  socket.onmessage = ({ data }) => {
    if (connection === opening) heard?.setValue(String(data));
  };
  connection = opening;
  return opening;
}

/** Sends what waits, in order. What cannot be sent waits for the next connection. */
function sendUnsent(): void {
  connect().then(
    (socket) => {
      while (unsent[0] !== undefined && socket.readyState === WebSocket.OPEN) socket.send(unsent.shift() ?? '');
    },
    () => {},
  );
}

// Neither side of a conversation may reach the next member.
onMemberChange(() => {
  clearTimeout(retry);
  unsent.length = 0;
  connection?.then(
    (socket) => socket.close(),
    () => {},
  );
  connection = null;
});

/** The app's one connection to the chat. */
export const WebSocketAPI = {
  /** Connects; from then on every text that arrives is set on the observer. Ends once connected, fails when that fails. */
  async init(observer: Observer<string | null>): Promise<void> {
    heard = observer;
    await connect();
  },

  /** Sends a text after those before it, as soon as there is a connection. */
  push(text: string): void {
    unsent.push(text);
    sendUnsent();
  },
};
