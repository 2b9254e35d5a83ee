import { STAY_NUMBER } from './authorisations.ts';
import { inRand, lastPaid } from './claims.ts';
import { below, forMembers, json, type MemberCall, type Route } from './router.ts';
import { STAY_AHEAD } from './treatments.ts';

interface Notification {
  id: number;
  timestamp: number;
  title: string;
  description: string;
  action: string;
  /** With 3 or less the app opens the page by itself. */
  priority: number;
}

export const notifications: Route[] = below('/product', [
  forMembers('POST', '/medical-aid/notifications', (call) => json({ data: { notifications: notificationsFor(call) } })),
]);

/** `action` is the page that a tap opens. */
type News = [title: string, description: string, action: string];

const PROFILE = '/profile';

/** For the principal member only. */
const ofPrincipal = (): News[] => [
  ['Your tax certificate', 'Ready to download', '/document-library'],
  [
    'Your hospital stay is approved',
    `Baobab Hospital, from ${dayAndMonth(STAY_AHEAD)}`,
    `authorisations?patient=00&search=${STAY_NUMBER}`,
  ],
];

/** The profile first, then the newest. */
function newsFor(call: MemberCall): News[] {
  const claim = lastPaid(call);
  return [
    ['Your profile', 'Check that we have your latest contact details', PROFILE],
    ...(call.member.code === '00' ? ofPrincipal() : []),
    ['Your benefit guide', `What is covered in ${new Date().getFullYear()}`, '/document-library'],
    ...(claim
      ? [['We paid your claim', `${inRand(claim.amount)} to ${claim.to}`, '/dependant-claims-page'] satisfies News]
      : []),
  ];
}

/** The newest notification, without the one about the profile. */
export const latestNews = (call: MemberCall): Notification | undefined =>
  notificationsFor(call).find(({ action }) => action !== PROFILE);

/** Newest first, one a day. */
export function notificationsFor(call: MemberCall): Notification[] {
  const dayLength = 24 * 60 * 60 * 1000;
  return newsFor(call).map(([title, description, action], index) => ({
    id: index + 1,
    timestamp: Date.now() - index * dayLength,
    title,
    description,
    action,
    priority: 5 + index,
  }));
}

function dayAndMonth(daysAhead: number): string {
  const day = new Date();
  day.setDate(day.getDate() + daysAhead);
  return day.toLocaleDateString('en-ZA', { day: 'numeric', month: 'long' });
}
