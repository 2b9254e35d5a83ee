import type { ReactElement } from 'react';
import { Observer, useObserver } from '../../core/Observer';

/** The dialog that stands above all pages. Whoever opens it brings what it draws: the first page comes without that code. */
export const topDialog = new Observer<ReactElement | null>(null);

export const TopDialog = () => useObserver(topDialog);
