import { Observer } from '../Observer';
import { memberChanges } from '../session';
import { WebSocketAPI } from './WebSocketAPI';

/** A server that can be out of reach. */
const server = { isUp: true, heard: [] as string[], sockets: [] as Socket[] };

class Socket {
  static readonly OPEN = 1;
  readyState = 0;
  onopen?: () => void;
  onclose?: () => void;
  onmessage?: (event: { data: string }) => void;

  constructor() {
    server.sockets.push(this);
    queueMicrotask(() => {
      if (!server.isUp) return this.close();
      this.readyState = Socket.OPEN;
      this.onopen?.();
    });
  }

  send(text: string) {
    server.heard.push(text);
  }

  close() {
    this.readyState = 3;
    this.onclose?.();
  }
}

Object.assign(globalThis, { WebSocket: Socket });
jest.useFakeTimers({ doNotFake: ['queueMicrotask'] });
const settle = () => jest.advanceTimersByTimeAsync(10_000);
const observer = new Observer<string | null>(null);

const greet = () => void WebSocketAPI.push('Hello');

beforeAll(() => WebSocketAPI.init(observer, greet));
beforeEach(() => {
  server.isUp = true;
  server.heard = [];
});

test('a text is sent on an open connection alone; each new one begins with a greeting', async () => {
  expect(WebSocketAPI.push('one')).toBe(true);
  server.isUp = false;
  server.sockets.at(-1)?.close();
  await settle();
  expect(WebSocketAPI.push('two')).toBe(false);

  server.isUp = true;
  await settle();
  expect(server.heard).toEqual(['one', 'Hello']);
});

test('a lost connection is opened again, and hears', async () => {
  server.sockets.at(-1)?.close();
  await settle();
  server.sockets.at(-1)?.onmessage?.({ data: 'Welcome back' });
  expect(observer.value).toBe('Welcome back');
});

test('nothing of a conversation reaches the next member, in either direction', async () => {
  const conversation = server.sockets.at(-1);
  memberChanges();
  expect(WebSocketAPI.push('about the last member')).toBe(false);
  await settle();
  expect(server.sockets.at(-1)).toBe(conversation);
  conversation?.onmessage?.({ data: 'about the last member' });
  expect(observer.value).not.toBe('about the last member');
});

test('a first connection that fails is a failure', async () => {
  server.isUp = false;
  await expect(WebSocketAPI.init(observer, greet)).rejects.toMatchObject({ outcome: 'no connection' });
});
