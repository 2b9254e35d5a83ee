import edition from '../../config/editions/kelo/appconfig.json';
import { Config } from '../core/config/Config';
import { Variables } from '../core/Variables';
import { Attempt } from './useAttempt';

beforeAll(() => {
  Variables.config = Config.fromMap(edition);
});

test('what was given up for another one neither answers nor ends the waiting for that one', async () => {
  const { run, loading } = new Attempt();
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

test('what cannot be taken back tells its outcome also to those who have stopped waiting', async () => {
  const { commit, cancel, loading } = new Attempt();
  const { promise, resolve } = Promise.withResolvers<string>();
  const sent = commit(() => promise, 'Sending');
  cancel();
  expect(loading.latest).toBeNull();
  resolve('accepted');
  expect(await sent).toBe('accepted');
});
