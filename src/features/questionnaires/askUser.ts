import { audience } from '../../core/audience';
import { Config } from '../../core/config/Config';
import { type Fields, httpGet, httpPost } from '../../core/http/http';
import { LogUtils } from '../../core/log/LogUtils';
import { orNull } from '../../core/log/orNull';
import { record, text } from '../../core/records';
import { slots } from '../../core/slots';
import { uuid } from '../../core/utils';
import { configuration, Variables } from '../../core/Variables';
import { AskUserData, type AskUserItem } from './AskUserData';

class TaskStatus extends record({ status: text }) {}

const headers = (): Fields => ({ 'Content-Type': 'application/json', ...Variables.primaryUser?.credentials });

/** Who asks, and for which of the family. */
const asker = () => ({
  ...audience(),
  uid: String(Variables.primaryUser?.id ?? null),
  dependantCode: slots.currentBeneficiary(),
});

/** The tasks for the signed-in member; null when they can't be had. */
export function getAskUserData(): Promise<AskUserData | null> {
  const address = `${Config.baseApiUrl}/v1/askuser/data/${configuration().scheme?.toLowerCase()}`;
  return orNull('get_ask_user_data', async () => {
    const reply = await httpPost(address, headers(), { body: JSON.stringify(asker()) });
    return AskUserData.fromJson(reply.text);
  });
}

/** Notes in a task how far the member is with it. Without an answer it stays as it was. */
export async function checkAskUserStatus(item: AskUserItem): Promise<AskUserItem> {
  const address = `${item.statusUrl}/${Variables.primaryUser?.id}?nonce=${uuid()}`;
  void LogUtils.log('check_ask_user_status', address);
  try {
    const reply = await httpGet(address, { headers: headers() });
    item.status = TaskStatus.fromJson(reply.text).status;
  } catch (error) {
    void LogUtils.log('check_ask_user_status', error);
  }
  return item;
}
