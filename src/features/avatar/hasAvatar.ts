import { own } from '../../core/records';
import { configuration } from '../../core/Variables';

/** The avatar is part of the health scores: editions without them have none. */
export function hasAvatar(): boolean {
  const { vivraEnabled, hideAllDorvOmbrix, ombrixConfig } = configuration();
  return vivraEnabled && !hideAllDorvOmbrix && own(ombrixConfig, 'avatar') === 1;
}
