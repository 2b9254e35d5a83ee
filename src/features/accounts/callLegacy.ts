import { parseReply } from '../../clients/call';
import { reported } from '../../clients/sign-on/requests';
import { Api } from '../../core/http/Api';
import { CallFailure, type HttpFields } from '../../core/http/http';
import { Refusal } from '../../core/http/Refusal';
import type { EventName } from '../../core/log/EventName';
import type { User } from '../../core/models/User';
import { parseJson } from '../../core/records';
import { Variables } from '../../core/Variables';
import { formatUserFromServer } from './userAdapter';

/** For these paths a 401 means that the session has ended; for a sign-in it means a wrong password. */
const needAccess = ['user/register', 'otp/request', 'user/token/validate'];

export async function callLegacy(path: string, form: HttpFields, signal?: AbortSignal): Promise<string> {
  const reply = signal?.aborted ? null : await Api.call(path, form);
  if (signal?.aborted) throw new CallFailure('cancelled');
  if (reply && 'response' in reply) return reply.response;
  if (!reply) throw new CallFailure('unreadable');
  if (reply.status === 401 && Variables.primaryUser && needAccess.includes(path))
    throw new CallFailure('signed out', { cause: 401 });
  throw reply.status >= 500 ? new CallFailure('refused', { cause: reply.status }) : new Refusal(reply.error);
}

export const personIn = (reply: string): User => formatUserFromServer(parseJson(reply));

/** A failure is logged as this usage event. */
export const askForPerson = (event: EventName, path: string, form: HttpFields, signal?: AbortSignal): Promise<User> =>
  reported(
    event,
    callLegacy(path, form, signal).then((reply) => parseReply(reply, personIn)),
  );
