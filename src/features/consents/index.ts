export { ConsentGate } from './ConsentGate';
export { asksFor } from './consentKey';
export { keepConsent } from './keepConsent';
