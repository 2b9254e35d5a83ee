import { below, forMembers, json, type Route } from './router.ts';

interface Notification {
  id: number;
  timestamp: number;
  title: string;
  description: string;
  action: string;
  /** 3 or less opens a page by itself. */
  priority: number;
}

/** What the scheme has to say to its members. */
export const notifications: Route[] = below('/product', [
  forMembers('POST', '/medical-aid/notifications', ({ member }) =>
    json({ data: { notifications: notificationsFor(member.code) } }),
  ),
]);

/** By dependant code; each has a title, a description and what a tap opens. */
const news: Record<string, () => [title: string, description: string, action: string][]> = {
  '00': () => [
    ['Your profile', 'Check that we have your latest contact details', '/profile'],
    ['Your tax certificate is ready', 'Download it for your tax return', '/document-library'],
    ['Your medicine is ready to collect', 'Blood pressure tablets, at Môreson Pharmacy', '/medication-manager'],
    ['Your hospital stay is approved', `Baobab Hospital, from ${dayAndMonth(12)}`, '/authorisation-page'],
    ['We paid your claim', 'R 520.50 to Dr Thérèse Dube for your visit', '/claims-page'],
  ],
  '01': () => [
    ['Your profile', 'Check that we have your latest contact details', '/profile'],
    ['We paid for your new glasses', 'R 1 200.00 to Karoo Optometrists', '/claims-page'],
    ['Your flu vaccination is due', 'Your plan pays for one each year', '/bookings'],
    ['Your benefit guide is here', `What Flexi 240 covers in ${new Date().getFullYear()}`, '/document-library'],
  ],
};

/** Newest first, one for each of the last days. */
export function notificationsFor(code: string): Notification[] {
  const dayLength = 24 * 60 * 60 * 1000;
  return (news[code]?.() ?? []).map(([title, description, action], index) => ({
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
