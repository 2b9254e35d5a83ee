import { CallFailure, type HttpReply, isRefusalStatus } from '../../core/http/http';
import { readableMessage } from '../../core/http/Refusal';
import type { EventName } from '../../core/log/EventName';
import { nullOnError } from '../../core/log/nullOnError';
import { accepted, type Result } from '../../core/models/Result';
import { anything, isKeyMap, type KeyMap, nested, parseJson, record } from '../../core/records';
import type { Url } from '../call';
import { refused, settle, unknown } from '../settle';
import { post } from './requests';

/** How the administrator replies to one kind of change. */
interface Terms {
  /** The usage event that reports a failure. */
  event: EventName;
  /**
   * The field with the result code. "either" means "resultCode", or "status" if that is missing. Only the number 200
   * means accepted.
   */
  code: 'resultCode' | 'status' | 'either';
  /** The field with the message for an accepted change, if it isn't "description". */
  message?: 'referenceNo';
  /** Whether the HTTP status must be good too. */
  needsStatus200?: boolean;
  /** Whether a good HTTP status is enough when the reply has no envelope. */
  mayBeSilent?: boolean;
  /** Whether the code 500 comes with a stack trace, which the member must not see. */
  hasTraces?: boolean;
  /** The message for a refusal without a reason, instead of the edition's text. */
  withoutReason?: string;
}

class Answer extends record({
  resultCode: anything,
  status: anything,
  description: anything,
  stackTrace: anything,
  referenceNo: anything,
}) {}

class Envelope extends record({ Response: nested(Answer) }) {}

const wording = (value: unknown): string | null =>
  typeof value === 'number' || (typeof value === 'string' && value.trim()) ? String(value) : null;

const answerIn = (event: EventName | null, body: string): Promise<Answer | null> =>
  nullOnError(event, () => Envelope.fromJson(body).Response);

/** The reason for a refusal is under "stackTrace". The description of an accepted change isn't a reason. */
function reasonOf(answer: Answer | null, body: string): string | null {
  const isAcceptance = Number(answer?.resultCode ?? answer?.status) === 200;
  return (
    readableMessage(answer?.stackTrace) ??
    (isAcceptance ? null : readableMessage(answer?.description)) ??
    readableMessage(body)
  );
}

/**
 * The refusal in a reply, with the reason if it is readable for members; else null. The envelope counts whatever the
 * HTTP status is, because a server may fail after it has answered.
 */
function refusalIn(
  answer: Answer | null,
  { status, text }: HttpReply,
  code: unknown,
): { reason: string | null } | null {
  // For an expired session the app has its own message.
  if (status === 401 || Number(code) === 401) throw new CallFailure('signed out', { cause: 401 });
  const reason = reasonOf(answer, text);
  // A code 500 with a readable reason is a refusal. Without one the server failed during the change.
  const isWorded = answer !== null && reason !== null && Number(code) === 500;
  return isRefusalStatus(status) || isRefusalStatus(Number(code)) || isWorded ? { reason } : null;
}

/**
 * The same for replies that have an envelope only when they fail. `unnamed` is the code for an envelope without one.
 */
export async function findRefusal(reply: HttpReply, unnamed?: number): Promise<{ reason: string | null } | null> {
  const answer = await answerIn(null, reply.text);
  return refusalIn(answer, reply, answer?.resultCode ?? answer?.status ?? unnamed);
}

/** Whether a reply says nothing about the result, as an empty one does. A truncated reply may have had a result. */
async function isSilent(body: string): Promise<boolean> {
  if (!/^\s*[<{]/.test(body)) return true;
  const map = await nullOnError(null, () => parseJson(body));
  return isKeyMap(map) && !Object.hasOwn(map, 'Response') && !Object.hasOwn(map, 'error');
}

/** Reads the envelope that answers most changes. */
async function readEnvelope(reply: HttpReply, terms: Terms): Promise<Result | null> {
  const isGood = reply.outcome === 'answered';
  if (isGood && terms.mayBeSilent && (await isSilent(reply.text))) return accepted;
  const answer = await answerIn(terms.event, reply.text);
  const code = terms.code === 'either' ? (answer?.resultCode ?? answer?.status) : answer?.[terms.code];
  const isAccepted = code === 200 && (isGood || !terms.needsStatus200);
  if (isAccepted) return { status: 'accepted', message: wording(answer?.[terms.message ?? 'description']) };
  if (terms.hasTraces && answer && Number(code) === 500) answer.stackTrace = null;
  const refusal = refusalIn(answer, reply, code);
  return refusal && refused(refusal.reason, terms.withoutReason);
}

/** Sends a change to the administrator. The reader returns null when the result is unknown. Never fails. */
export const send = (
  event: EventName,
  address: Url,
  body: object,
  read: (reply: HttpReply) => Promise<Result | null>,
): Promise<Result> => settle(event, () => post(address, body).then(async (reply) => (await read(reply)) ?? unknown));

/** Sends a change and reads the envelope of the reply. Never fails. */
export const write = (address: Url, body: KeyMap, terms: Terms): Promise<Result> =>
  send(terms.event, address, body, (reply) => readEnvelope(reply, terms));
