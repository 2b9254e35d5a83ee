import { asError, type Uncaught } from './uncaught.types';

export const onUncaught: Uncaught = (report) => {
  window.addEventListener('error', (event) => report(asError(event.error)));
  window.addEventListener('unhandledrejection', (event) => report(asError(event.reason)));
};
