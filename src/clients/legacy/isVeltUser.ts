import { Api } from '../../core/http/Api';
import type { Holder } from '../../core/memberNumber';
import { flag, record, required, text } from '../../core/records';
import { configuration } from '../../core/Variables';
import { parseReply, reportFailure } from '../call';

class MemberCheck extends record({ valid: required(flag), message: text }) {}

/** Whether the administrator knows this member, with its message about her. Fails without a clear answer. */
export async function isVeltUser({ memberNumber, dependantCode }: Holder, id: string) {
  const env = configuration().isDev ? 'dev' : 'prod';
  const asked = { member_number: memberNumber, dependant_code: dependantCode, env, id };
  const reply = Api.apiPost('velt/user/valid', asked);
  return reportFailure(
    'is_velt_user',
    reply.then((answer) => parseReply(answer ?? '', (json) => MemberCheck.fromJson(json))),
  );
}
