import type { ItemModel } from '../../core/models/ItemModel';
import { Variables } from '../../core/Variables';
import type { AppNotification } from '../notifications';

const BELL = 0xe835;

/** Icons for notifications without a picture, by what their action opens. */
const icons: readonly [RegExp, number][] = [
  [/claim/i, 0xe831],
  [/authorisation/i, 0xe832],
  [/document|brochure|statement/i, 0xe80d],
  [/medication|reminder/i, 0xe808],
  [/booking/i, 0xe851],
  [/questionnaire/i, 0xe834],
  [/support/i, 0xe80e],
];

const iconFor = (action: string): number => icons.find(([opens]) => opens.test(action))?.[1] ?? BELL;

/** The member in person, in place of a picture of news. */
function memberItem(action: string): ItemModel {
  const { firstName, lastName, username, profileUrl } = Variables.primaryUser ?? {};
  const name = firstName && lastName ? `${firstName} ${lastName}` : (username ?? '');
  return { title: name, description: name, imageUrl: profileUrl || 'assets/images/avatar.png', action };
}

/** A notification as the carousel shows it: its headline names both the picture and the button below. */
export function notificationItem({ title, description, action, imageUrl, imageIconUrl }: AppNotification): ItemModel {
  if (action === '/profile') return memberItem(action);
  const headline = title || description || '';
  return {
    title: headline,
    description: headline,
    imageUrl: imageUrl || imageIconUrl || undefined,
    icon: iconFor(action ?? ''),
    action: action ?? undefined,
  };
}
