import { createElement } from 'react';
import type { Routes } from '../../core/Nav';

const page = async () => (await import('./HealthStoryPage')).HealthStoryPage;

const notifications =
  (hideAppBar: boolean): Routes[string] =>
  async () => {
    const HealthStoryPage = await page();
    return () => createElement(HealthStoryPage, { types: ['notifications'], hideAppBar });
  };

export const routes: Routes = {
  '/healthstory': page,
  '/notifications-page': notifications(true),
  '/notifications-story': notifications(false),
};
