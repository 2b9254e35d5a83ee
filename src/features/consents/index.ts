export { ConsentGate } from './ConsentGate';
export { asksFor } from './consentKey';
