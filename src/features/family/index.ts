export { CommunityManager } from './CommunityManager';
export { UserSelectorWidget } from './UserSelectorWidget';
