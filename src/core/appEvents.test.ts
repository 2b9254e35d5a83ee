import { homeShown } from './appEvents';
import { LogUtils } from './log/LogUtils';
import { User } from './models/User';
import { notifyMemberChange, people } from './session';

test('works run one after another, and a failure stops no other work', async () => {
  const log = jest.spyOn(LogUtils, 'log').mockResolvedValue();
  const done: string[] = [];
  homeShown.add('reminders', async () => {
    await new Promise(setImmediate);
    done.push('reminders');
  });
  homeShown.add('chat', () => Promise.reject(new Error('The gateway is down')));
  homeShown.add('bookings', async () => done.push('bookings'));
  await homeShown.emitInTurn();
  expect(done).toEqual(['reminders', 'bookings']);
  expect(log).toHaveBeenCalledWith('chat', expect.any(Error));

  await homeShown.emitInTurn(['reminders', 'chat']);
  expect(done).toEqual(['reminders', 'bookings', 'bookings']);
});

test('the remaining works do not run after a sign-out', async () => {
  const told = jest.fn();
  homeShown.add('reminders', async () => notifyMemberChange());
  homeShown.add('bookings', told);
  people.setValue([new User()]);
  void homeShown.emitInTurn();
  await new Promise(setImmediate);
  expect(told).not.toHaveBeenCalled();
});
