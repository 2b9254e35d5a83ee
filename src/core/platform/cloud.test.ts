import { logEvent } from '@react-native-firebase/analytics';
import { AppState } from 'react-native';

jest.mock('@react-native-firebase/analytics', () => ({
  getAnalytics: jest.fn(),
  logEvent: jest.fn(),
  setAnalyticsCollectionEnabled: jest.fn(),
}));
jest.mock('@react-native-firebase/crashlytics', () => ({
  getCrashlytics: jest.fn(),
  setCrashlyticsCollectionEnabled: jest.fn(),
}));
jest.unmock('./cloud');

test('events are sent in order, even if the member leaves the app at once', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  const { cloud } = require('./cloud') as typeof import('./cloud');
  cloud.begin();
  cloud.logEvent('first', {});
  cloud.logEvent('second', {});
  await new Promise(setImmediate);
  expect(logEvent).not.toHaveBeenCalled();

  listen.mock.lastCall?.[1]('background');
  await new Promise(setImmediate);
  expect(jest.mocked(logEvent).mock.calls.map(([, name]) => name)).toEqual(['first', 'second']);
});

test('events from before the member accepts the terms are never sent', async () => {
  jest.resetModules();
  jest.mocked(logEvent).mockClear();
  const listen = jest.spyOn(AppState, 'addEventListener');
  const { cloud } = require('./cloud') as typeof import('./cloud');
  listen.mock.lastCall?.[1]('background');
  cloud.logEvent('introduction', {});
  await new Promise(setImmediate);
  cloud.begin();
  cloud.logEvent('welcome', {});
  await new Promise(setImmediate);
  expect(require('@react-native-firebase/analytics').logEvent.mock.calls.map(([, name]: string[]) => name)).toEqual([
    'welcome',
  ]);
});
