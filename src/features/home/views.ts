export { RoutePage } from './RoutePage';
export { StartErrorPage } from './StartErrorPage';
