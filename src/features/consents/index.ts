export { asksFor } from './consentKey';
export { repeatRefusals, submitConsent } from './submitConsent';
