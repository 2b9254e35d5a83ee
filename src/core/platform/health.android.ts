/** Only iOS has this data, and its package is only in the iOS app. */
export { health } from './health.web';
