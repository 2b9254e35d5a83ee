import { AvatarConfig } from '../../clients/avatar/AvatarConfig';
import { getString } from '../../core/Variables';
import { AvatarCard } from './AvatarCard';
import { AvatarFigure, NEAR } from './figure/AvatarFigure';
import { firstLook } from './options';

const sadMan = AvatarConfig.fromMap({ ...firstLook, gender: 'male' });

interface Props {
  message: string;
  onRetry?: () => void;
}

/** Shown when the avatar can't be loaded. */
export const Avatar404 = ({ message, onRetry }: Props) => (
  <AvatarCard
    figure={<AvatarFigure look={sadMan} mood="sad" height={NEAR} />}
    words={message}
    way={onRetry && getString().tryAgain}
    onPress={onRetry}
  />
);
