import { Observer } from '../../core/Observer';
import { connectivity } from '../../core/platform/connectivity';
import { listenToLifecycle } from '../../core/platform/lifecycle';
import { notifyMemberChange } from '../../core/session';
import { WebSocketAPI } from './WebSocketAPI';

jest.mock('../../core/platform/connectivity', () => ({ connectivity: { listen: jest.fn() } }));
jest.mock('../../core/platform/lifecycle', () => ({ listenToLifecycle: jest.fn() }));
/** Sends the app to the background, or brings it back. */
const [[move = () => {}] = []] = jest.mocked(listenToLifecycle).mock.calls;

/** A server that can become unreachable. */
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

test('a text is sent only on an open connection, and each new connection starts with a greeting', async () => {
  expect(WebSocketAPI.push('one')).toBe(true);
  server.isUp = false;
  server.sockets.at(-1)?.close();
  await settle();
  expect(WebSocketAPI.push('two')).toBe(false);

  server.isUp = true;
  await settle();
  expect(server.heard).toEqual(['one', 'Hello']);
});

test('a lost connection is opened again, and receives messages', async () => {
  server.sockets.at(-1)?.close();
  await settle();
  server.sockets.at(-1)?.onmessage?.({ data: 'Welcome back' });
  expect(observer.value).toBe('Welcome back');
});

test('a network change opens a new connection, because the old one may lose texts', async () => {
  const [[change = () => {}] = []] = jest.mocked(connectivity.listen).mock.calls;
  server.isUp = false;
  change();
  expect(WebSocketAPI.push('lost')).toBe(false);
  server.isUp = true;
  change();
  await settle();
  expect(server.heard).toEqual(['Hello']);
});

test('the connection is closed in the background, and a new one opens on the return', async () => {
  const old = server.sockets.at(-1);
  if (old) old.close = () => {};
  move('background');
  const before = server.sockets.length;
  await jest.advanceTimersByTimeAsync(3_600_000);
  expect([server.sockets.length, WebSocketAPI.push('lost')]).toEqual([before, false]);

  move('foreground');
  await settle();
  expect(WebSocketAPI.push('I am back')).toBe(true);
  expect(server.heard).toEqual(['Hello', 'I am back']);
  server.sockets.at(-1)?.onmessage?.({ data: 'Good to hear' });
  expect(observer.value).toBe('Good to hear');
});

test('no message reaches the next member, in either direction', async () => {
  const conversation = server.sockets.at(-1);
  notifyMemberChange();
  expect(WebSocketAPI.push('about the last member')).toBe(false);
  move('foreground');
  await settle();
  expect(server.sockets.at(-1)).toBe(conversation);
  conversation?.onmessage?.({ data: 'about the last member' });
  expect(observer.value).not.toBe('about the last member');
});

test('init fails when the first connection fails', async () => {
  server.isUp = false;
  await expect(WebSocketAPI.init(observer, greet)).rejects.toMatchObject({ outcome: 'no connection' });
});
