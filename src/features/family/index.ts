export { CommunityManager, isSamePerson } from './CommunityManager';
export { UserSelectorWidget } from './UserSelectorWidget';
