import { createElement } from 'react';
import type { Routes } from '../core/Nav';
import { PageToCome } from './PageToCome';

/** Pages that are still being built, by route name. Whoever builds one takes its line out, and adds the page to the sample feeds. */
const titles = {
  '/bmi-page': 'Body mass index',
  '/vivra': 'Wellness',
  '/wellness-reports': 'Wellness reports',
};

export const pagesToCome: Routes = Object.fromEntries(
  Object.entries(titles).map(([name, title]) => [name, async () => () => createElement(PageToCome, { title })]),
);
