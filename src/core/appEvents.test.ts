import { homeShown } from './appEvents';
import { LogUtils } from './log/LogUtils';
import { User } from './models/User';
import { notifyMemberChange, people } from './session';

test('works run one after another, and a failure stops no other work', async () => {
  const log = jest.spyOn(LogUtils, 'log').mockResolvedValue();
  const done: string[] = [];
  homeShown.add('plan_reminders', async () => {
    await new Promise(setImmediate);
    done.push('plan_reminders');
  });
  homeShown.add('chats', () => Promise.reject(new Error('The gateway is down')));
  homeShown.add('bookings', async () => done.push('bookings'));
  await homeShown.emitInTurn();
  expect(done).toEqual(['plan_reminders', 'bookings']);
  expect(log).toHaveBeenCalledWith('chats', expect.any(Error));

  await homeShown.emitInTurn(['plan_reminders', 'chats']);
  expect(done).toEqual(['plan_reminders', 'bookings', 'bookings']);
});

test('the remaining works do not run after a sign-out', async () => {
  const told = jest.fn();
  homeShown.add('plan_reminders', async () => notifyMemberChange());
  homeShown.add('bookings', told);
  people.setValue([new User()]);
  void homeShown.emitInTurn();
  await new Promise(setImmediate);
  expect(told).not.toHaveBeenCalled();
});
