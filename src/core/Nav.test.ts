import { createElement } from 'react';
import { injected } from './injected';
import { LogUtils } from './log/LogUtils';
import { User } from './models/User';
import { Nav, navigation, runBackHandler, settleClosedPages } from './Nav';
import { notifyMemberChange } from './session';
import { Variables } from './Variables';

jest.spyOn(navigation, 'getRootState').mockImplementation();

test.each([
  ['push', '/claims'],
  ['endAt', '/bookings'],
] as const)('%s opens no page whose code arrives after the sign-out', async (way, name) => {
  const opened = jest.spyOn(navigation, 'dispatch').mockImplementation();
  const code = Promise.withResolvers<void>();
  injected.loadRoutes = async () => ({ [name]: () => code.promise.then(() => () => null) });

  Variables.primaryUser = new User({ id: 42 });
  void Nav[way](name);
  notifyMemberChange();
  code.resolve();
  await new Promise(setImmediate);
  expect(opened).not.toHaveBeenCalled();
});

test('an unknown page is reported and stays closed; a page whose code fails to load opens and shows the error', async () => {
  const opened = jest.spyOn(navigation, 'dispatch').mockReset();
  const log = jest.spyOn(LogUtils, 'log').mockResolvedValue();
  injected.loadRoutes = async () => ({ '/support': () => Promise.reject(new Error('no code')) });
  await Nav.open('/nowhere');
  expect(log).toHaveBeenCalledWith('dynamic_widgets_item > onClicked', new Error('No page is named /nowhere'));
  expect(opened).not.toHaveBeenCalled();

  void Nav.push('/support');
  // The second of two taps.
  expect(await Nav.push('/support')).toBeNull();
  await new Promise(setImmediate);
  expect(opened).toHaveBeenCalledTimes(1);
});

test('a page whose code arrives late does not cover the one that was tapped after it', async () => {
  const opened = jest.spyOn(navigation, 'dispatch').mockReset();
  const code = Promise.withResolvers<void>();
  injected.loadRoutes = async () => ({ '/brochures': () => code.promise.then(() => () => null) });
  const late = Nav.push('/brochures');
  void Nav.push('/booked', createElement('p'));
  expect(await late).toBeNull();
  code.resolve();
  await new Promise(setImmediate);
  expect(opened).toHaveBeenCalledTimes(1);
});

test('"back" takes back a tap whose page is still on its way, and closes nothing', async () => {
  const opened = jest.spyOn(navigation, 'dispatch').mockReset();
  const code = Promise.withResolvers<void>();
  injected.loadRoutes = async () => ({ '/coming-soon': () => code.promise.then(() => () => null) });
  const preventDefault = jest.fn();
  const tapped = Nav.push('/coming-soon');
  runBackHandler({ preventDefault });
  expect(await tapped).toBeNull();
  code.resolve();
  await new Promise(setImmediate);
  expect(opened).not.toHaveBeenCalled();
  runBackHandler({ preventDefault });
  expect(preventDefault).toHaveBeenCalledTimes(1);
});

test.each([
  ['no follow-up page opens when a sign-out closes a page', new User({ id: 42 }), 0],
  ['the home opens after a sign-in on a page', null, 1],
])('%s', async (_, member, times) => {
  jest.spyOn(navigation, 'dispatch').mockImplementation();
  const goOn = jest.fn();
  Variables.primaryUser = member;
  void Nav.push('/booked', createElement('p')).then(goOn);
  notifyMemberChange();
  settleClosedPages();
  await new Promise(setImmediate);
  expect(goOn).toHaveBeenCalledTimes(times);
});
