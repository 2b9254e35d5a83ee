export { asksFor } from './consentKey';
export { submitConsent } from './submitConsent';
