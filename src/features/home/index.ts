export { RoutePage } from './RoutePage';
export { StartErrorPage } from './StartErrorPage';
export { giveUpStart, start, startUp } from './startUp';
