export { useHealthScore } from './loadHealthScore';
export { sendHealthData } from './sendHealthData';
