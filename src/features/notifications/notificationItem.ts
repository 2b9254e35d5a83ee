import { icons } from '../../core/icons';
import type { ItemModel } from '../../core/models/ItemModel';
import { Variables } from '../../core/Variables';
import type { AppNotification } from './AppNotification';

/** Icons for notifications without a picture, by what their action opens. */
const iconsByAction: readonly [RegExp, number][] = [
  [/claim/i, icons.bill],
  [/authorisation/i, icons.clipboard],
  [/document|brochure|statement/i, icons.document],
  [/medication|reminder/i, icons.pill],
  [/booking/i, icons.calendar],
  [/questionnaire/i, icons.questions],
  [/support/i, icons.chat],
];

const iconFor = (action: string): number => iconsByAction.find(([opens]) => opens.test(action))?.[1] ?? icons.bell;

/** Shows the member's own name and picture. */
function memberItem(action: string): ItemModel {
  const { firstName, lastName, username, profileUrl } = Variables.primaryUser ?? {};
  const name = firstName && lastName ? `${firstName} ${lastName}` : (username ?? '');
  return { title: name, description: name, imageUrl: profileUrl || 'assets/images/avatar.png', action };
}

/** A notification as an item of the carousel. The headline labels both the picture and the button. */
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
