import type { Routes } from '../../core/Routes';

export const routes = {
  '/shop-landing-page': async () => (await import('./ShopLandingPage')).ShopLandingPage,
  '/link-wearable': async () => (await import('./LinkWearablesOptionsWidget')).LinkWearablesOptionsWidget,
  '/link-wearable-other': async () => (await import('./LinkUserWearableWidget')).LinkUserWearableWidget,
  '/zoz-store': async () => (await import('./ShopLandingPage')).ShopLandingPage,
} satisfies Routes;
