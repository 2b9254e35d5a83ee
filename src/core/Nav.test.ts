import { createElement } from 'react';
import { User } from './models/User';
import { Nav, navigation, settleClosedPages } from './Nav';
import { memberChanges } from './session';
import { slots } from './slots';
import { Variables } from './Variables';

// No page is drawn here.
jest.spyOn(navigation, 'getRootState').mockImplementation();

test.each(['push', 'endAt'] as const)('%s: a page whose code comes after the sign-out stays closed', async (way) => {
  const opened = jest.spyOn(navigation, 'dispatch').mockImplementation();
  const code = Promise.withResolvers<void>();
  slots.loadRoutes = async () => ({ [`/${way}`]: () => code.promise.then(() => () => null) });

  Variables.primaryUser = new User({ id: 42 });
  void Nav[way](`/${way}`);
  memberChanges();
  code.resolve();
  await new Promise(setImmediate);
  expect(opened).not.toHaveBeenCalled();
});

test('a name that no page has opens nothing; a page whose code does not come opens, and says so itself', async () => {
  const opened = jest.spyOn(navigation, 'dispatch').mockReset();
  slots.loadRoutes = async () => ({ '/far': () => Promise.reject(new Error('no code')) });
  await expect(Nav.push('/nowhere')).rejects.toThrow('/nowhere');
  expect(opened).not.toHaveBeenCalled();

  void Nav.push('/far');
  // The second of two taps.
  expect(await Nav.push('/far')).toBeNull();
  await new Promise(setImmediate);
  expect(opened).toHaveBeenCalledTimes(1);
});

test.each([
  ['where a sign-out closes a page, nothing follows it', new User({ id: 42 }), 0],
  ['where somebody has signed in on a page, the home follows', null, 1],
])('%s', async (_, member, times) => {
  jest.spyOn(navigation, 'dispatch').mockImplementation();
  const goOn = jest.fn();
  Variables.primaryUser = member;
  void Nav.push('/booked', createElement('p')).then(goOn);
  memberChanges();
  settleClosedPages();
  await new Promise(setImmediate);
  expect(goOn).toHaveBeenCalledTimes(times);
});
