import { type ComponentType, createElement } from 'react';
import type { Routes } from '../../core/Routes';

const timeline = (hideAppBar: boolean) => async (): Promise<ComponentType> => {
  const { HealthStoryPage } = await import('../health-story/views');
  return () => createElement(HealthStoryPage, { types: ['notifications'], hideAppBar });
};

export const routes = {
  '/notifications': async () => (await import('./NotificationsPage')).NotificationsPage,
  '/notifications-story': timeline(false),
  /** For a page that already has an app bar. */
  '/notifications-page': timeline(true),
} satisfies Routes;
