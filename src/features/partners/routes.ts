import type { Routes } from '../../core/Nav';

export const routes: Routes = {
  '/shop-landing-page': async () => (await import('./ShopLandingPage')).ShopLandingPage,
};
