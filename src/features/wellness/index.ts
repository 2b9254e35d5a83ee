export { getVivraConsent } from './Vivra';
