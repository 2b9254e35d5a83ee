export { asksFor } from './consentKey';
export { keepConsent } from './keepConsent';
