import { CallFailure } from '../../core/http/http';
import type { Observer } from '../../core/Observer';
import { connectivity } from '../../core/platform/connectivity';
import { environment } from '../../core/platform/environment';
import { listenToLifecycle } from '../../core/platform/lifecycle';
import { onMemberChange } from '../../core/session';

const RETRY_AFTER = 3_000;

let heard: Observer<string | null> | null = null;
let greet: () => void = () => {};
/** The connection that is open or being opened. */
let connection: Promise<WebSocket> | null = null;
/** The same once it is open. */
let open: WebSocket | null = null;
let retry: ReturnType<typeof setTimeout> | undefined;
/** Whether a conversation is in progress. */
let isWanted = false;
let isAway = false;

/** Sleep and network changes cut connections, so a lost one is opened again. */
async function connect(): Promise<WebSocket> {
  if (connection) return connection;
  clearTimeout(retry);
  const socket = new WebSocket(environment.chatSocketUrl);
  const opening = new Promise<WebSocket>((resolve, reject) => {
    socket.onopen = () => {
      resolve(socket);
      if (connection !== opening) return;
      open = socket;
      greet();
    };
    socket.onclose = () => {
      reject(new CallFailure('no connection'));
      if (connection !== opening) return;
      connection = null;
      open = null;
      retry = setTimeout(reconnect, RETRY_AFTER);
    };
  });
  socket.onmessage = ({ data }) => {
    if (connection === opening) heard?.setValue(String(data));
  };
  connection = opening;
  return opening;
}

const reconnect = (): void => void connect().catch(() => {});

function disconnect(): void {
  clearTimeout(retry);
  connection?.then(
    (socket) => socket.close(),
    () => {},
  );
  connection = null;
  open = null;
}

// No message of a conversation may reach the next member, in either direction.
onMemberChange(() => {
  isWanted = false;
  disconnect();
});

/** The old connection may be broken without an error, and would lose what is sent on it. */
function renew(): void {
  disconnect();
  if (isWanted && !isAway) reconnect();
}

// The connection is closed while the app is in the background.
listenToLifecycle((to) => {
  isAway = to === 'background';
  renew();
});
connectivity.listen(renew);

/** The app's only connection to the chat. */
export const WebSocketAPI = {
  /**
   * Connects, and sets every text that arrives on the observer. Resolves once connected, and fails when that fails. The
   * server forgets the member when a connection is lost, so `onConnected` introduces her on each new one.
   */
  async init(observer: Observer<string | null>, onConnected: () => void): Promise<void> {
    heard = observer;
    greet = onConnected;
    isWanted = true;
    await connect();
  },

  /** Sends a text at once. Returns false without a connection; then the caller must keep the text. */
  push(text: string): boolean {
    if (open?.readyState !== WebSocket.OPEN) return false;
    open.send(text);
    return true;
  },
};
