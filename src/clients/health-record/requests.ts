import { CallFailure, type HttpReply, httpGet, httpPost } from '../../core/http/http';
import { injected } from '../../core/injected';
import { nullOnError } from '../../core/log/nullOnError';
import { environment } from '../../core/platform/environment';
import type { KeyMap } from '../../core/records';
import { identity } from '../../core/session';
import { configuration, Variables } from '../../core/Variables';
import { addressUnder, checkStatus, parseReply } from '../call';

/** Joins texts. Null when one of them is missing. */
const joined = (...texts: (string | null)[]): string | null => (texts.every(Boolean) ? texts.join('') : null);

/** The address of the member's health record, her credentials and her ids. Unknown values are null. */
function access() {
  const user = Variables.primaryUser;
  const scheme = configuration().scheme;
  const memberNumber = user?.memberNumber ?? null;
  const { dependantCode } = identity;
  return {
    baseURL: environment.baseUrl,
    authID: joined(scheme?.toLowerCase() ?? null, memberNumber, dependantCode),
    authToken: user?.keloToken ?? null,
    memberNumber,
    dependantCode,
    schemeCode: scheme?.toUpperCase() ?? null,
    uniquePersonId: user?.uniquePersonId ?? null,
    legalReferenceNumber: user?.idNumber ?? null,
  };
}

interface Question {
  /** The fields of the request besides the member's ids. With null the request isn't about a member, and is a GET. */
  question?: KeyMap | null;
  signal?: AbortSignal;
}

/** Returns any reply, because a refusal has its reasons in the body, and the report is a document. */
export async function fetchHealthRecord(
  operation: string,
  { question = {}, signal }: Question = {},
): Promise<HttpReply> {
  // Right after the home page opens, the member's ids may still be unknown.
  await nullOnError('identify_person', () => injected.identifyPerson());
  const who = access();
  const { baseURL, authID, authToken, ...member } = who;
  const address = addressUnder(baseURL, 'v1', 'phr', ...operation.split('/'));
  if (address === null || Object.values(who).includes(null)) throw new CallFailure('not found');
  const headers = { 'Content-Type': 'application/json', id: authID, Authorization: authToken };
  if (question === null) return httpGet(address, { headers, signal });
  return httpPost(address, headers, { body: JSON.stringify({ ...question, ...member }), signal });
}

/** Only the status 200 is an answer; other good statuses aren't. */
export function answerIn(reply: HttpReply): HttpReply {
  if (checkStatus(reply).status !== 200) throw new CallFailure('refused', { cause: reply.status });
  return reply;
}

/**
 * Sends an operation such as "graph/bmi" to the member's health record, and returns what the reader makes of the reply.
 */
export async function callHealthRecord<R>(
  operation: string,
  read: (body: string) => R,
  question?: Question,
): Promise<R> {
  return parseReply(answerIn(await fetchHealthRecord(operation, question)).text, read);
}
