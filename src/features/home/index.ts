export { cancelStart, start, startUp } from './startUp';
