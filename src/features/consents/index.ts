export { asksFor } from './consentKey';
export { hasOpenRefusal, repeatRefusals, submitConsent } from './submitConsent';
