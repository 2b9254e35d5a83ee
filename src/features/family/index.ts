export { CommunityManager, firstNames, isSamePerson } from './CommunityManager';
