import { below, forMembers, json, type Route } from './router.ts';

export const NURSE = '0800 000 001';
/** The people who know about cover and claims. */
export const SUPPORT = '0800 000 003';

/** A link that calls the number. */
export const callTo = (number: string): string => `tel:${number.replaceAll(' ', '')}`;

export const emergency: Route[] = below('/product', [
  forMembers('GET', '/v1/contacts/emergency/:scheme', () =>
    json([
      { name: 'Ambulance', number: '0800 000 000', organisation: 'Kelo' },
      { name: 'Nurse on call, day and night', number: NURSE, organisation: 'Kelo' },
      { name: 'Poison information', number: '0800 000 002', organisation: 'Kelo' },
    ]),
  ),
]);
