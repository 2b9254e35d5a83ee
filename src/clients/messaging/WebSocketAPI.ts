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
/** Whether a conversation is going on. */
let isWanted = false;
let isAway = false;

/** Sleep and a change of network cut connections, so a lost one is opened again. */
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

// Neither side of a conversation may reach the next member.
onMemberChange(() => {
  isWanted = false;
  disconnect();
});

/** An old path may have broken without a word: what is sent on it would pass for sent. */
function renew(): void {
  disconnect();
  if (isWanted && !isAway) reconnect();
}

// While the app is away the connection rests.
listenToLifecycle((to) => {
  isAway = to === 'background';
  renew();
});
connectivity.listen(renew);

/** The app's one connection to the chat. */
export const WebSocketAPI = {
  /**
   * Connects; from then on every text that arrives is set on the observer. Ends once connected, fails when that fails.
   * The server forgets who is there when a connection is lost: `onConnected` introduces the member on each new one.
   */
  async init(observer: Observer<string | null>, onConnected: () => void): Promise<void> {
    heard = observer;
    greet = onConnected;
    isWanted = true;
    await connect();
  },

  /** Sends a text at once. False without a connection: the text then stays with whoever wants to send it. */
  push(text: string): boolean {
    if (open?.readyState !== WebSocket.OPEN) return false;
    open.send(text);
    return true;
  },
};
