import { Fragment, type ReactElement } from 'react';
import { Observer, useObserver } from '../../core/Observer';
import { onMemberChange } from '../../core/session';

const nothing = () => new Observer<ReactElement | null>(null);

/** What stands above all pages, and above one another. */
const above = { popup: nothing(), sheet: nothing(), dialog: nothing() };

// What one member was asked is no business of the next.
onMemberChange(() => {
  for (const place of Object.values(above)) place.setValue(null);
});

/**
 * Draws something above all pages, which is told the way to close it. Whoever opens it brings what it draws: the first page
 * comes without that code.
 */
export function openAbove(place: keyof typeof above, draw: (close: () => void) => ReactElement): void {
  const observer = above[place];
  const close = () => {
    // It may have opened the next one: that stays.
    if (observer.latest === drawn) observer.setValue(null);
  };
  // Each starts afresh, also in the place of one like it.
  const drawn = <Fragment key={observer.version}>{draw(close)}</Fragment>;
  observer.setValue(drawn);
}

/** Stands once, after the pages. */
export const Above = () => (
  <>
    {useObserver(above.popup)}
    {useObserver(above.sheet)}
    {useObserver(above.dialog)}
  </>
);
