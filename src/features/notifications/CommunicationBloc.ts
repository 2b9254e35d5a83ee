import { audience } from '../../core/audience';
import { Config } from '../../core/config/Config';
import { httpPost } from '../../core/http/http';
import { appLog } from '../../core/log/journey';
import { orNull } from '../../core/log/orNull';
import { updateGraph } from '../../core/models/User';
import { isKeyMap, list, nested, own, parseJson } from '../../core/records';
import { sameMember } from '../../core/session';
import { Variables } from '../../core/Variables';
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
      const address = `${Config.baseApiUrl}/medical-aid/notifications`;
      const reply = await httpPost(address, Variables.primaryUser?.credentials ?? {}, { body: audience() });
      if (reply.outcome === 'refused') throw new Error(`Refused with status ${reply.status}`);
      appLog(reply.text);
      return isSameMember() ? read(reply.text) : null;
    }),
};
