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

beforeAll(() => WebSocketAPI.init(observer));
beforeEach(() => {
  server.isUp = true;
  server.heard = [];
});

test('texts that are sent while the chat is out of reach arrive later, in order and once', async () => {
  server.isUp = false;
  server.sockets.at(-1)?.close();
  for (const text of ['one', 'two']) WebSocketAPI.push(text);
  await settle();
  expect(server.heard).toEqual([]);

  server.isUp = true;
  WebSocketAPI.push('three');
  await settle();
  expect(server.heard).toEqual(['one', 'two', 'three']);
});

test('a lost connection is opened again, and hears', async () => {
  server.sockets.at(-1)?.close();
  await settle();
  server.sockets.at(-1)?.onmessage?.({ data: 'Welcome back' });
  expect(observer.value).toBe('Welcome back');
});

test('nothing of a conversation reaches the next member, in either direction', async () => {
  const last = server.sockets.at(-1);
  server.isUp = false;
  last?.close();
  WebSocketAPI.push('for the doctor alone');
  memberChanges();
  server.isUp = true;
  await settle();
  expect(server.heard).toEqual([]);

  await WebSocketAPI.init(observer);
  const conversation = server.sockets.at(-1);
  memberChanges();
  conversation?.onmessage?.({ data: 'about the last member' });
  expect(observer.value).not.toBe('about the last member');
});

test('a first connection that fails is a failure', async () => {
  server.isUp = false;
  await expect(WebSocketAPI.init(observer)).rejects.toMatchObject({ outcome: 'no connection' });
});
