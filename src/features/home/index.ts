export { giveUpStart, start, startUp } from './startUp';
