export { firstNames, useCommunity } from './community';
