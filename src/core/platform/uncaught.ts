import { asError, type Uncaught } from './uncaught.types';

type Handler = (error: Error, isFatal?: boolean) => void;

/** The engine's hooks for uncaught errors and for rejected promises. */
interface Engine {
  ErrorUtils: { getGlobalHandler(): Handler; setGlobalHandler(handler: Handler): void };
  HermesInternal?: {
    enablePromiseRejectionTracker?(options: {
      allRejections: boolean;
      onUnhandled(id: number, error: unknown): void;
    }): void;
  };
}

export const onUncaught: Uncaught = (report) => {
  const { ErrorUtils, HermesInternal } = globalThis as unknown as Engine;
  const before = ErrorUtils.getGlobalHandler();
  ErrorUtils.setGlobalHandler((error) => {
    report(error);
    // As a fatal error it would close a release build, and the member would lose what she has typed.
    before(error, false);
  });
  HermesInternal?.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled: (_, error) => report(asError(error)),
  });
};
