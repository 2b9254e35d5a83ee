export { firstNames, isSamePerson, useCommunity } from './community';
