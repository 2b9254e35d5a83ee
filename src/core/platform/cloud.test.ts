import { logEvent, setDefaultEventParameters } from '@react-native-firebase/analytics';
import { AppState } from 'react-native';

jest.mock('@react-native-firebase/analytics', () => ({
  getAnalytics: jest.fn(),
  logEvent: jest.fn(),
  setDefaultEventParameters: jest.fn(),
}));
jest.mock('@react-native-firebase/crashlytics', () => ({}));
jest.unmock('./cloud');

test('the events of a member who leaves at once are sent, and in order', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  const { cloud } = require('./cloud') as typeof import('./cloud');
  cloud.logEvent('first', {});
  cloud.setDefaultEventParameters({});
  cloud.logEvent('second', {});
  await new Promise(setImmediate);
  expect(logEvent).not.toHaveBeenCalled();

  listen.mock.lastCall?.[1]('background');
  await new Promise(setImmediate);
  const [first, second] = jest.mocked(logEvent).mock.invocationCallOrder;
  const [between] = jest.mocked(setDefaultEventParameters).mock.invocationCallOrder;
  expect(between).toBeGreaterThan(Number(first));
  expect(between).toBeLessThan(Number(second));
});
