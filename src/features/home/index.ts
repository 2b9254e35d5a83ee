export { findFirstPage } from './findFirstPage';
export { RoutePage } from './RoutePage';
export { StartErrorPage } from './StartErrorPage';
