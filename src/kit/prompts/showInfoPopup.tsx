import type { ReactElement } from 'react';
import { onMemberChange } from '../../core/session';
import { above } from './above';
import { InfoPopup, type PopupContent } from './InfoPopup';

onMemberChange(() => above.popup.setValue(null));

/** Asks something in a small dialog over the page. Returns at once: the answers are the caller's actions. */
export function showInfoPopup(
  title: string,
  message: string,
  actions: PopupContent['actions'],
  options: Pick<PopupContent, 'secondRowText'> = {},
): void {
  // An answer may have opened the next one: that stays.
  const close = () => {
    if (above.popup.latest === popup) above.popup.setValue(null);
  };
  const content = { title, message, actions, ...options };
  const popup: ReactElement = <InfoPopup key={above.popup.version} {...content} close={close} />;
  above.popup.setValue(popup);
}
