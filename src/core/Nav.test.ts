import { createElement } from 'react';
import { BackHandler, Platform } from 'react-native';
import { injected } from './injected';
import { LogUtils } from './log/LogUtils';
import { User } from './models/User';
import { Nav, navigation, type PageName, runBackHandler, settleClosedPages } from './Nav';
import { notifyMemberChange } from './session';
import { Variables } from './Variables';
import { whenIdle } from './whenIdle';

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

  // A double tap opens it once.
  const first = Nav.push('/support');
  void Nav.push('/support');
  expect(await first).toBeNull();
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

test.each([
  ['a browser', 'web', 1],
  // On its first page the navigator has nothing to remove.
  ["Android's key", 'android', 0],
  ['the swipe of an iPhone, which has closed the page already', 'ios', 0],
] as const)('"back" by %s takes back a tap whose page is on its way', async (_, system, prevented) => {
  const opened = jest.spyOn(navigation, 'dispatch').mockReset();
  const keys = jest.spyOn(BackHandler, 'addEventListener');
  const name = `/coming-to-${system}` as PageName;
  const code = Promise.withResolvers<void>();
  injected.loadRoutes = async () => ({ [name]: () => code.promise.then(() => () => null) });
  const preventDefault = jest.fn();
  jest.replaceProperty(Platform, 'OS', system as typeof Platform.OS);
  const tapped = Nav.push(name);
  const press = keys.mock.lastCall?.[1] as unknown as () => boolean;
  if (system === 'android') expect(press()).toBe(true);
  else runBackHandler({ preventDefault });
  expect(preventDefault).toHaveBeenCalledTimes(prevented);
  expect(await tapped).toBeNull();
  code.resolve();
  await new Promise(setImmediate);
  expect(opened).not.toHaveBeenCalled();
  // The next "back" closes the page as usual.
  preventDefault.mockClear();
  runBackHandler({ preventDefault });
  expect(preventDefault).not.toHaveBeenCalled();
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

test('pages are prefetched one after another; a sign-out ends that', async () => {
  jest.mocked(whenIdle).mockImplementation((work) => {
    work();
    return () => {};
  });
  const first = Promise.withResolvers<never>();
  const loads = { '/users': jest.fn(() => first.promise), '/bmi-page': jest.fn(), '/vivra': jest.fn() };
  injected.loadRoutes = async () => loads;

  Variables.primaryUser = new User({ id: 42 });
  Nav.prefetch(['/users', '/bmi-page']);
  await new Promise(setImmediate);
  expect(loads['/users']).toHaveBeenCalled();
  expect(loads['/bmi-page']).not.toHaveBeenCalled();
  first.reject(new Error('no code'));
  await new Promise(setImmediate);
  expect(loads['/bmi-page']).toHaveBeenCalled();

  loads['/bmi-page'].mockReturnValue(new Promise(() => {}));
  Nav.prefetch(['/bmi-page']);
  notifyMemberChange();
  Nav.prefetch(['/vivra']);
  await new Promise(setImmediate);
  expect(loads['/vivra']).toHaveBeenCalled();
});
