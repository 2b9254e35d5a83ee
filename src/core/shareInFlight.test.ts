import { invalidate } from './invalidate';
import { listenToLifecycle } from './platform/lifecycle';
import { shareInFlight } from './shareInFlight';

jest.mock('./platform/lifecycle', () => ({ listenToLifecycle: jest.fn() }));

test('later callers share a request, but not after a change or a return to the app', async () => {
  const ask = jest.fn(() => new Promise(() => {}));
  const shared = shareInFlight(ask);
  const asked = async () => {
    void shared();
    await new Promise(setImmediate);
    void shared();
    return ask.mock.calls.length;
  };
  expect(await asked()).toBe(1);
  invalidate();
  expect(await asked()).toBe(2);
  for (const [moved] of jest.mocked(listenToLifecycle).mock.calls) moved('foreground');
  expect(await asked()).toBe(3);
});
