import { InfoPopup, type PopupContent } from './InfoPopup';
import { openOverlay } from './overlays';

/** Asks something in a small pop-up over the page. Returns at once; the buttons in `actions` handle the answer. */
export const showInfoPopup = (
  title: string,
  message: string,
  actions: PopupContent['actions'],
  options: Pick<PopupContent, 'secondRowText'> = {},
): void =>
  openOverlay('popup', (close) => (
    <InfoPopup title={title} message={message} actions={actions} {...options} close={close} />
  ));
