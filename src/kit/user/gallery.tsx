import type { Example } from '../gallery/Example';
import { AvatarToggleWidget } from './AvatarToggleWidget';
import { AvatarWidget } from './AvatarWidget';

/** What the kit draws of a person, for the gallery page. */
export const examples = (): Example[] => [
  { name: 'AvatarWidget', onDark: true, example: <AvatarWidget user={null} size={100} /> },
  { name: 'AvatarToggleWidget', isFlush: true, example: <AvatarToggleWidget /> },
];
