export { health } from '../health.web';
