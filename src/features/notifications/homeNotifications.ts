import { Observer } from '../../core/Observer';
import { onMemberChange, sameMember } from '../../core/session';
import type { AppNotification } from './AppNotification';
import { CommunicationBloc } from './CommunicationBloc';

export type HomeNotifications = readonly AppNotification[] | 'loading' | 'failed';

/** What the scheme has to say to the signed-in member, for all pages that show it. */
export const homeNotifications = new Observer<HomeNotifications>([]);

/** Notifications that are shown already stay when newer ones cannot be fetched. */
export async function getHomeNotifications(): Promise<void> {
  const isSameMember = sameMember();
  const hasSome = typeof homeNotifications.latest !== 'string' && homeNotifications.latest.length > 0;
  if (!hasSome) homeNotifications.setValue('loading');
  const fetched = await CommunicationBloc.getNotifications();
  if (isSameMember() && (fetched || !hasSome)) homeNotifications.setValue(fetched ?? 'failed');
}

onMemberChange(() => homeNotifications.setValue([]));
