export { DorvAvatar } from './DorvAvatar';
