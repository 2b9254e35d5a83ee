const mockLook = jest.fn(async () => true);
jest.mock('./MedicationManagerBloc', () => ({
  MedicationManagerBloc: { areTherePendingMedicationReminders: mockLook },
}));

test.each([
  ['once, however often the member comes back', null, 1],
  ['not above the page that a tapped reminder has opened', 'tap', 0],
  ['for nobody else', 'change of member', 0],
])('missed medicine opens by itself %s', async (_, event, times) => {
  jest.resetModules();
  jest.useFakeTimers();
  const { checkReminders, remindersAreSeen } = require('./checkReminders') as typeof import('./checkReminders');
  const { Nav } = require('../../core/Nav') as typeof import('../../core/Nav');
  const { memberChanges, people } = require('../../core/session') as typeof import('../../core/session');
  const open = jest.spyOn(Nav, 'push').mockResolvedValue(null);
  people.setValue([{} as never]);
  for (const _ of [1, 2]) void checkReminders();
  await jest.advanceTimersByTimeAsync(1_000);
  if (event === 'tap') remindersAreSeen();
  if (event === 'change of member') memberChanges();
  await jest.advanceTimersByTimeAsync(3_000);
  expect(open).toHaveBeenCalledTimes(times);

  // Who signs in next may have missed some too.
  memberChanges();
  void checkReminders();
  await jest.advanceTimersByTimeAsync(3_000);
  expect(open).toHaveBeenCalledTimes(times + 1);

  // The bell tells of a dose that falls due while the app is open, and of nobody's once she has gone.
  mockLook.mockClear();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(mockLook).toHaveBeenCalledTimes(1);
  memberChanges();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(mockLook).toHaveBeenCalledTimes(1);
});
