import { Fragment, type ReactElement } from 'react';
import { Observer, useObserver } from '../../core/Observer';
import { onMemberChange } from '../../core/session';

const nothing = () => new Observer<ReactElement | null>(null);

/** The layers above all pages, from the bottom up. */
const overlays = { popup: nothing(), sheet: nothing(), dialog: nothing() };

// The next member must not see what the last one was asked.
onMemberChange(() => {
  for (const place of Object.values(overlays)) place.setValue(null);
});

/**
 * Draws something above all pages. `draw` receives a function that closes it.
 * The caller passes the content, so that its code is not needed for the first page.
 */
export function openOverlay(place: keyof typeof overlays, draw: (close: () => void) => ReactElement): void {
  const observer = overlays[place];
  const close = () => {
    // By now another one may be open, which must stay.
    if (observer.latest === drawn) observer.setValue(null);
  };
  // A new key, so that nothing is left of one that was open before.
  const drawn = <Fragment key={observer.version}>{draw(close)}</Fragment>;
  observer.setValue(drawn);
}

/** Render this once, after the pages. */
export const Overlays = () => (
  <>
    {useObserver(overlays.popup)}
    {useObserver(overlays.sheet)}
    {useObserver(overlays.dialog)}
  </>
);
