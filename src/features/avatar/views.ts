export { AvatarCard } from './AvatarCard';
export { DorvAvatar } from './DorvAvatar';
