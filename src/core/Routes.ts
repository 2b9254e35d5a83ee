import type { ComponentType } from 'react';

/** Route name to page. A page's code is fetched when the page is first opened. */
export type Routes = Readonly<Record<string, () => Promise<ComponentType>>>;
