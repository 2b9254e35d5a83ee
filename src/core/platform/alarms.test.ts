import { alarms } from './alarms.web';

const DAY = 86_400_000;

test('in a browser a reminder rings at its moment, however far off, unless it is withdrawn', async () => {
  jest.useFakeTimers();
  const rung = jest.fn();
  Object.assign(globalThis, { Notification: rung });
  const alarm = { title: 'Medicine', message: 'It is time', moment: Date.now() + 40 * DAY };
  await alarms.set('kept', alarm);
  await alarms.set('withdrawn', alarm);
  await alarms.withdraw('withdrawn');

  jest.advanceTimersByTime(39 * DAY);
  expect([rung.mock.calls.length, await alarms.pending()]).toEqual([0, ['kept']]);
  jest.advanceTimersByTime(DAY);
  expect(rung.mock.calls).toEqual([['Medicine', { body: 'It is time' }]]);
  expect(await alarms.pending()).toEqual([]);
});
