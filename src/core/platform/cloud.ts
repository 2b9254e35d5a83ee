import {
  getAnalytics,
  logEvent,
  setAnalyticsCollectionEnabled,
  setDefaultEventParameters,
} from '@react-native-firebase/analytics';
import { getCrashlytics, recordError, setAttribute } from '@react-native-firebase/crashlytics';
import type { KeyMap } from '../records';
import { listenToLifecycle } from './lifecycle';

/** Usage events and crash reports. Nobody waits for them, none fails, and where the service is missing none is sent. */
export interface Cloud {
  /** The member has accepted the terms. Usage events are sent from now on, and none from before. */
  begin(): void;
  logEvent(name: string, parameters: KeyMap): void;
  /** Parameters that every later event carries too. */
  setDefaultEventParameters(parameters: KeyMap): void;
  recordError(error: unknown, severity: 'fatal' | 'non-fatal'): void;
}

/** The mark by which the crash service counts a report as fatal; it wants the time in seconds. */
const FATAL_MARK = 'com.firebase.crashlytics.reactnative.fatal';

/** An app built without the service's files has no service, and asking for it throws. */
async function ifAvailable(send: () => unknown): Promise<void> {
  try {
    await send();
  } catch {
    // There is nobody left to tell.
  }
}

/** Running the service's code for the first events would hold up the first page. Whoever leaves before that is counted all the same. */
const started = new Promise<void>((begin) => {
  setTimeout(begin, 2000);
  listenToLifecycle(() => begin());
});

let hasBegun = false;
const onceStarted = (send: () => unknown): void => void started.then(() => (hasBegun ? ifAvailable(send) : undefined));

export const cloud: Cloud = {
  begin() {
    hasBegun = true;
    onceStarted(() => setAnalyticsCollectionEnabled(getAnalytics(), true));
  },

  logEvent: (name, parameters) => onceStarted(() => logEvent(getAnalytics(), name, parameters)),

  setDefaultEventParameters: (parameters) => onceStarted(() => setDefaultEventParameters(getAnalytics(), parameters)),

  recordError: (error, severity) =>
    void ifAvailable(async () => {
      const service = getCrashlytics();
      if (severity === 'fatal') await setAttribute(service, FATAL_MARK, String(Math.ceil(Date.now() / 1000) + 1));
      recordError(service, error instanceof Error ? error : new Error(String(error)));
    }),
};
