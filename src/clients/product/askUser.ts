import { audience } from '../../core/audience';
import { LogUtils } from '../../core/log/LogUtils';
import { nullOnError } from '../../core/log/nullOnError';
import { record, text } from '../../core/records';
import { identity } from '../../core/session';
import { uuid } from '../../core/utils';
import { Variables } from '../../core/Variables';
import { AskUserData, type AskUserItem } from './askUser/AskUserData';
import { callProduct, productAddress, schemeCode } from './requests';

class TaskStatus extends record({ status: text }) {}

/** The signed-in member, and the person of her family that it is about. */
const asker = () => ({
  ...audience(),
  uid: String(Variables.primaryUser?.id ?? null),
  dependantCode: identity.dependantCode,
});

/** The signed-in member's tasks, or null when they can't be loaded. */
export function getAskUserData(): Promise<AskUserData | null> {
  const address = productAddress('v1', 'askuser', 'data', schemeCode());
  return nullOnError('get_ask_user_data', () =>
    callProduct(address, (body) => AskUserData.fromJson(body), { body: JSON.stringify(asker()) }),
  );
}

/** Updates the status of a task. Without an answer it stays as it was. */
export async function checkAskUserStatus(item: AskUserItem): Promise<AskUserItem> {
  const address = `${item.statusUrl}/${Variables.primaryUser?.id}?nonce=${uuid()}`;
  try {
    item.status = await callProduct(address, (body) => TaskStatus.fromJson(body).status);
  } catch (error) {
    void LogUtils.log('check_ask_user_status', error);
  }
  return item;
}
