export { hasAvatar } from './hasAvatar';
