/** Only an iPhone has any to give, and only there its package is part of the app. */
export { health } from './health.web';
