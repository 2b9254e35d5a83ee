import { callProduct, productAddress } from '../../clients/product/requests';
import { audience } from '../../core/audience';
import { appLog } from '../../core/log/usageLog';
import { updateGraph } from '../../core/models/User';
import { isKeyMap, list, nested, own, parseJson, required } from '../../core/records';
import { AppNotification } from './AppNotification';

function read(body: string): AppNotification[] {
  const reply = parseJson(body);
  const data = isKeyMap(reply) ? own(reply, 'data') : null;
  const notifications = isKeyMap(data) ? own(data, 'notifications') : null;
  updateGraph('notifications', notifications);
  return required(list(nested(AppNotification))).read(notifications, 'notifications');
}

export const CommunicationBloc = {
  async getNotifications(): Promise<AppNotification[]> {
    const address = productAddress('medical-aid', 'notifications');
    const body = await callProduct(address, (text) => text, { body: audience() });
    appLog(body);
    return read(body);
  },
};
