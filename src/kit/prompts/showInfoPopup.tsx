import { openAbove } from './above';
import { InfoPopup, type PopupContent } from './InfoPopup';

/** Asks something in a small dialog over the page. Returns at once: the answers are the caller's actions. */
export const showInfoPopup = (
  title: string,
  message: string,
  actions: PopupContent['actions'],
  options: Pick<PopupContent, 'secondRowText'> = {},
): void =>
  openAbove('popup', (close) => (
    <InfoPopup title={title} message={message} actions={actions} {...options} close={close} />
  ));
