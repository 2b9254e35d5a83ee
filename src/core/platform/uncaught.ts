import { asError, type Uncaught } from './uncaught.types';

type Handler = (error: Error, isFatal?: boolean) => void;

/** What the engine offers under these two names; rejected promises have a hook of their own. */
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
    // Called fatal, as most are, it would end a release build, and with it what the member has typed.
    before(error, false);
  });
  HermesInternal?.enablePromiseRejectionTracker?.({
    allRejections: true,
    onUnhandled: (_, error) => report(asError(error)),
  });
};
