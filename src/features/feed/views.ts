export { DynamicWidgetsPage } from './DynamicWidgetsPage';
