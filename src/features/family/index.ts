export { CommunityManager, isSamePerson } from './CommunityManager';
