import { CallFailure, type HttpReply, isNo } from '../../core/http/http';
import { plainWords } from '../../core/http/Refusal';
import { orNull } from '../../core/log/orNull';
import { accepted, type Result } from '../../core/models/Result';
import { anything, isKeyMap, type KeyMap, nested, parseJson, record } from '../../core/records';
import type { Address } from '../ask';
import { refused, settle, unknown } from '../settle';
import { post } from './requests';

/** How the administrator answers one kind of write. */
interface Terms {
  /** The usage event that reports a failure. */
  event: string;
  /** Where the outcome's code stands, "either" being "resultCode" and else "status"; the number 200 means accepted. */
  code: 'resultCode' | 'status' | 'either';
  /** What the member is told of an accepted write. */
  message: 'description' | 'referenceNo';
  /** Whether the HTTP status must be good too. */
  needsStatus200?: boolean;
  /** Whether a good HTTP status is enough when the administrator says nothing more. */
  mayBeSilent?: boolean;
  /** Whether the code 500 comes with a trace from the server, which is no reason to show to members. */
  hasTraces?: boolean;
  /** What the member is told of a refusal without a reason, in place of the edition's text. */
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

const answerIn = (event: string | null, body: string): Promise<Answer | null> =>
  orNull(event, () => Envelope.fromJson(body).Response);

/** The administrator words its refusals under "stackTrace". How it describes an acceptance is no reason. */
function reasonOf(answer: Answer | null, body: string): string | null {
  const isAcceptance = Number(answer?.resultCode ?? answer?.status) === 200;
  return plainWords(answer?.stackTrace) ?? (isAcceptance ? null : plainWords(answer?.description)) ?? plainWords(body);
}

/**
 * Whether a reply says no, and why, if it has words for members. What the administrator says itself counts whatever the HTTP
 * status is: a server may break down once it has answered.
 */
function refusalIn(
  answer: Answer | null,
  { status, text }: HttpReply,
  code: unknown,
): { reason: string | null } | null {
  // Whose access has run out is told so in the app's own words.
  if (status === 401 || Number(code) === 401) throw new CallFailure('signed out', { cause: 401 });
  const reason = reasonOf(answer, text);
  // With words for members the administrator refuses by this code too; without any it broke over the change.
  const isWorded = answer !== null && reason !== null && Number(code) === 500;
  return isNo(status) || isNo(Number(code)) || isWorded ? { reason } : null;
}

/** The same for replies that are no envelope when they are good. `unnamed` is the code of an envelope that names none. */
export async function findRefusal(reply: HttpReply, unnamed?: number): Promise<{ reason: string | null } | null> {
  const answer = await answerIn(null, reply.text);
  return refusalIn(answer, reply, answer?.resultCode ?? answer?.status ?? unnamed);
}

/** Whether a body leaves the outcome out, as an empty one does. One that broke off may have told it. */
async function isSilent(body: string): Promise<boolean> {
  if (!/^\s*[<{]/.test(body)) return true;
  const map = await orNull(null, () => parseJson(body));
  return isKeyMap(map) && !Object.hasOwn(map, 'Response') && !Object.hasOwn(map, 'error');
}

/** Reads the envelope in which the administrator answers most writes. */
async function readEnvelope(reply: HttpReply, terms: Terms): Promise<Result | null> {
  const isGood = reply.outcome === 'answered';
  if (isGood && terms.mayBeSilent && (await isSilent(reply.text))) return accepted;
  const answer = await answerIn(terms.event, reply.text);
  const code = terms.code === 'either' ? (answer?.resultCode ?? answer?.status) : answer?.[terms.code];
  const isAccepted = code === 200 && (isGood || !terms.needsStatus200);
  if (isAccepted) return { success: true, message: wording(answer?.[terms.message]) };
  if (terms.hasTraces && answer && Number(code) === 500) answer.stackTrace = null;
  const refusal = refusalIn(answer, reply, code);
  return refusal && refused(refusal.reason, terms.withoutReason);
}

/** Sends a change to the administrator, and returns what the reader makes of a yes or no; null is neither. Never fails. */
export const send = (
  event: string,
  address: Address,
  body: object,
  read: (reply: HttpReply) => Promise<Result | null>,
): Promise<Result> => settle(event, () => post(address, body).then(async (reply) => (await read(reply)) ?? unknown));

/** Sends a change and reads the envelope that answers it. Never fails. */
export const write = (address: Address, body: KeyMap, terms: Terms): Promise<Result> =>
  send(terms.event, address, body, (reply) => readEnvelope(reply, terms));
