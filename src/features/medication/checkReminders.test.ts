const mockLook = jest.fn(async () => true);
jest.mock('./MedicationManagerBloc', () => ({
  MedicationManagerBloc: { areTherePendingMedicationReminders: mockLook },
}));

test.each([
  ['only once, however often the member returns', null, 1],
  ['not if a tapped reminder has opened it already', 'tap', 0],
  ['not for the next member', 'change of member', 0],
  ['not while a dialog is open', 'dialog', 0],
])('opens the page for missed medicine %s', async (_, event, times) => {
  jest.resetModules();
  jest.useFakeTimers();
  const { checkReminders, remindersAreSeen } = require('./checkReminders') as typeof import('./checkReminders');
  const { Nav } = require('../../core/Nav') as typeof import('../../core/Nav');
  const { preventInterruption } = require('../../kit/untilUserIdle') as typeof import('../../kit/untilUserIdle');
  const { notifyMemberChange, people } = require('../../core/session') as typeof import('../../core/session');
  const open = jest.spyOn(Nav, 'push').mockResolvedValue(null);
  people.setValue([{} as never]);
  for (const _ of [1, 2]) void checkReminders();
  await jest.advanceTimersByTimeAsync(1_000);
  if (event === 'tap') remindersAreSeen();
  if (event === 'change of member') notifyMemberChange();
  const closeDialog = event === 'dialog' ? preventInterruption() : () => {};
  await jest.advanceTimersByTimeAsync(3_000);
  expect(open).toHaveBeenCalledTimes(times);
  closeDialog();

  // The next member may have missed some too.
  notifyMemberChange();
  void checkReminders();
  await jest.advanceTimersByTimeAsync(3_000);
  expect(open).toHaveBeenCalledTimes(times + 1);

  // Checks again each minute, until the member signs out.
  mockLook.mockClear();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(mockLook).toHaveBeenCalledTimes(1);
  notifyMemberChange();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(mockLook).toHaveBeenCalledTimes(1);
});
