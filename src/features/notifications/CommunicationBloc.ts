import { askProduct, productAddress } from '../../clients/product/requests';
import { audience } from '../../core/audience';
import { appLog } from '../../core/log/journey';
import { orNull } from '../../core/log/orNull';
import { updateGraph } from '../../core/models/User';
import { isKeyMap, list, nested, own, parseJson } from '../../core/records';
import { sameMember } from '../../core/session';
import { AppNotification } from './AppNotification';

function read(body: string): AppNotification[] {
  const reply = parseJson(body);
  const data = isKeyMap(reply) ? own(reply, 'data') : null;
  const notifications = isKeyMap(data) ? own(data, 'notifications') : null;
  updateGraph('notifications', notifications);
  return list(nested(AppNotification)).read(notifications, 'notifications') ?? [];
}

/** Messages between the scheme and its members. */
export const CommunicationBloc = {
  /** The signed-in person's notifications; null when they could not be fetched. */
  getNotifications: (): Promise<AppNotification[] | null> =>
    orNull('get_notifications', async () => {
      const isSameMember = sameMember();
      const address = productAddress('medical-aid', 'notifications');
      const body = await askProduct(address, (text) => text, { body: audience() });
      appLog(body);
      return isSameMember() ? read(body) : null;
    }),
};
