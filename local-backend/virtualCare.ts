import { operation } from './legacy.ts';
import { below, type Route } from './router.ts';

/** The partner for consultations by video and bookings. */
export const virtualCare: Route[] = [
  ...below('/legacy/kelo/v2', [operation('/org/token/zazazuz', () => JSON.stringify({ token: 'partner-1' }))]),
];
