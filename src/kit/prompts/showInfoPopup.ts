import type { ReactNode } from 'react';
import { Observer } from '../../core/Observer';
import { onMemberChange } from '../../core/session';

export interface InfoPopup {
  title: string;
  message: string;
  secondRowText?: string;
  /** The row of answers; each closes the pop-up itself. */
  actions: (close: () => void) => ReactNode;
}

/** The pop-up over the pages; null while there is none. */
export const infoPopup = new Observer<InfoPopup | null>(null);

onMemberChange(() => infoPopup.setValue(null));

/** Asks something in a small dialog over the page. Returns at once: the answers are the caller's actions. */
export function showInfoPopup(
  title: string,
  message: string,
  actions: InfoPopup['actions'],
  options: Pick<InfoPopup, 'secondRowText'> = {},
): void {
  infoPopup.setValue({ title, message, actions, ...options });
}
