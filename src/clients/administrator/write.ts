import type { HttpReply } from '../../core/http/http';
import { wordsFor } from '../../core/http/wordsFor';
import { LogUtils } from '../../core/log/LogUtils';
import { orNull } from '../../core/log/orNull';
import type { Result } from '../../core/models/Result';
import { anything, type KeyMap, nested, record } from '../../core/records';
import { getString } from '../../core/Variables';
import type { Address } from '../ask';
import { forgetReplies, post } from './requests';

/** How the administrator answers one kind of write. */
interface Terms {
  /** The usage event that reports a failure. */
  event: string;
  /** Where the outcome's code stands, "either" being "resultCode" and else "status"; the number 200 means accepted. */
  code: 'resultCode' | 'status' | 'either';
  /** What the member is told of an accepted write. */
  message: 'description' | 'referenceNo';
  /** Whether the HTTP status must be 200 too. */
  needsStatus200?: boolean;
  /** Whether HTTP status 200 is enough when the administrator says nothing more. */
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

/** A page of markup or a piece of JSON tells a member nothing. */
const plainText = (body: string): string | null => (/^\s*(["[{]|null\s*$)|</.test(body) ? null : wording(body));

const answerIn = (event: string, body: string): Promise<Answer | null> =>
  orNull(event, () => Envelope.fromJson(body).Response);

/** The administrator words its refusals under "stackTrace". How it describes an acceptance is no reason. */
function reasonOf(answer: Answer | null, body: string): string | null {
  const isAcceptance = Number(answer?.resultCode ?? answer?.status) === 200;
  return wording(answer?.stackTrace) ?? (isAcceptance ? null : wording(answer?.description)) ?? plainText(body);
}

/** Why the administrator refused, if the reply has words for members. */
export const reasonIn = async (event: string, body: string): Promise<string | null> =>
  reasonOf(await answerIn(event, body), body);

export const refused = (reason: string | null, withoutReason = getString().tryAgainContactSupport): Result => ({
  success: false,
  message: reason ?? withoutReason,
});

function isAccepted(answer: Answer | null, { status, text: body }: HttpReply, terms: Terms): boolean {
  if (status !== 200 && terms.needsStatus200) return false;
  // A page of markup is from somebody else on the way.
  if (!answer) return status === 200 && terms.mayBeSilent === true && !body.trimStart().startsWith('<');
  return (terms.code === 'either' ? (answer.resultCode ?? answer.status) : answer[terms.code]) === 200;
}

/** Reads the envelope in which the administrator answers most writes. */
export const inEnvelope =
  (terms: Terms) =>
  async (reply: HttpReply): Promise<Result> => {
    const answer = await answerIn(terms.event, reply.text);
    if (isAccepted(answer, reply, terms)) return { success: true, message: wording(answer?.[terms.message]) };
    if (terms.hasTraces && answer?.resultCode === 500) answer.stackTrace = null;
    return refused(reasonOf(answer, reply.text), terms.withoutReason);
  };

/**
 * Sends a change to the administrator, and answers what the reader makes of the reply. Rejects when none comes:
 * then nobody knows whether the change was made.
 */
export async function send(
  address: Address,
  body: object,
  read: (reply: HttpReply) => Result | Promise<Result>,
): Promise<Result> {
  const outcome = await read(await post(address, body));
  if (outcome.success) await forgetReplies();
  return outcome;
}

/** The same without failing: what goes wrong is a refusal in words for the member. */
export async function inWords(event: string, change: Promise<Result>): Promise<Result> {
  try {
    return await change;
  } catch (error) {
    void LogUtils.log(event, error);
    return refused(wordsFor(error));
  }
}

/** Sends a change and reads the envelope that answers it. Never fails. */
export const write = (address: Address, body: KeyMap, terms: Terms): Promise<Result> =>
  inWords(terms.event, send(address, body, inEnvelope(terms)));
