export { loadHealthScore } from './loadHealthScore';
