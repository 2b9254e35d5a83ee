import { own } from '../../core/records';
import { configuration } from '../../core/Variables';

/** Whether the edition's home has a place for it: only where it shows health scores. */
export function hasAvatar(): boolean {
  const { vivraEnabled, hideAllDorvOmbrix, ombrixConfig } = configuration();
  return vivraEnabled && !hideAllDorvOmbrix && own(ombrixConfig, 'avatar') === 1;
}
