export { loadHealthScore, sendHealthData } from './loadHealthScore';
