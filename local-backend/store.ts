import { randomUUID } from 'node:crypto';
import { below, forMembers, json, type Route } from './router.ts';

/** The partner's online shop. Each member gets a personal link. */
export const store: Route[] = below('/product', [
  forMembers('POST', '/zoz', ({ origin }) =>
    json({ url: `${origin}/product/pages/store?code=${randomUUID()}`, token: 'local' }),
  ),
]);
