import { getAnalytics, logEvent, setAnalyticsCollectionEnabled } from '@react-native-firebase/analytics';
import {
  getCrashlytics,
  recordError,
  setAttribute,
  setCrashlyticsCollectionEnabled,
} from '@react-native-firebase/crashlytics';
import type { KeyMap } from '../records';
import { listenToLifecycle } from './lifecycle';

/** Usage events and crash reports. The calls never fail and needn't be awaited. Without the service nothing is sent. */
export interface Cloud {
  /** Call it when the member has accepted the terms. Nothing is sent before, and earlier usage events never are. */
  begin(): void;
  logEvent(name: string, parameters: KeyMap): void;
  recordError(error: unknown, severity: 'fatal' | 'non-fatal'): void;
}

/** The crash service counts a report as fatal if it has this attribute, with the time in seconds. */
const FATAL_MARK = 'com.firebase.crashlytics.reactnative.fatal';

/** In a build without the service's files every call to it throws. */
async function ifAvailable(send: () => unknown): Promise<void> {
  try {
    await send();
  } catch {
    // There is no other place to report it.
  }
}

/** Starting the service at once would delay the first page. If the member leaves the app earlier, it starts then. */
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
    onceStarted(() => setCrashlyticsCollectionEnabled(getCrashlytics(), true));
  },

  logEvent: (name, parameters) => onceStarted(() => logEvent(getAnalytics(), name, parameters)),

  recordError: (error, severity) =>
    void ifAvailable(async () => {
      const service = getCrashlytics();
      if (severity === 'fatal') await setAttribute(service, FATAL_MARK, String(Math.ceil(Date.now() / 1000) + 1));
      recordError(service, error instanceof Error ? error : new Error(String(error)));
    }),
};
