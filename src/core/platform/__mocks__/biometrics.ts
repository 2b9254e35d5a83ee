export { biometrics } from '../biometrics.web';
