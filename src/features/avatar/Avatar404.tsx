import type { ComponentProps } from 'react';
import { AvatarConfig } from '../../clients/avatar/AvatarConfig';
import { AvatarCard } from './AvatarCard';
import { AvatarFigure, NEAR } from './figure/AvatarFigure';
import { firstLook } from './options';

const sadMan = AvatarConfig.fromMap({ ...firstLook.toMap(), gender: 'male' });

/** Shown when the avatar can't be loaded. */
export const Avatar404 = (card: Omit<ComponentProps<typeof AvatarCard>, 'figure'>) => (
  <AvatarCard figure={<AvatarFigure look={sadMan} mood="sad" height={NEAR} />} {...card} />
);
