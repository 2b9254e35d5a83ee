import type { ReactElement } from 'react';
import { Observer, useObserver } from '../../core/Observer';

const nothing = () => new Observer<ReactElement | null>(null);

/** What stands above all pages. Whoever opens it brings what it draws: the first page comes without that code. */
export const above = { popup: nothing(), sheet: nothing(), dialog: nothing() };

/** Stands once, after the pages. */
export const Above = () => (
  <>
    {useObserver(above.popup)}
    {useObserver(above.sheet)}
    {useObserver(above.dialog)}
  </>
);
