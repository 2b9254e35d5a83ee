export { sendHealthData, useHealthScore } from './loadHealthScore';
