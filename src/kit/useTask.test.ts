import edition from '../../config/editions/kelo/appconfig.json';
import { Config } from '../core/config/Config';
import { Variables } from '../core/Variables';
import { Task } from './useTask';

beforeAll(() => {
  Variables.config = Config.fromMap(edition);
});

test('a replaced task is cancelled and leaves the spinner of the next one alone', async () => {
  const { run, loading } = new Task();
  const [march, april] = [Promise.withResolvers<string>(), Promise.withResolvers<string>()];
  const first = run(() => march.promise, 'March');
  const second = run(() => april.promise, 'April');
  await expect(first).rejects.toMatchObject({ outcome: 'cancelled' });
  march.resolve('a statement');
  await march.promise;
  expect(loading.latest).toBe('April');
  april.resolve('another one');
  expect(await second).toBe('another one');
  expect(loading.latest).toBeNull();
});

test('a committed request reports its outcome even after the wait was cancelled', async () => {
  const { commit, cancel, loading } = new Task();
  const { promise, resolve } = Promise.withResolvers<string>();
  const sent = commit(() => promise, 'Sending');
  cancel();
  expect(loading.latest).toBeNull();
  resolve('accepted');
  expect(await sent).toBe('accepted');
});
