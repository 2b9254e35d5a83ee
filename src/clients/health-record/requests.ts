import { CallFailure, type HttpReply, httpGet, httpPost } from '../../core/http/http';
import { orNull } from '../../core/log/orNull';
import { environment } from '../../core/platform/environment';
import type { KeyMap } from '../../core/records';
import { slots } from '../../core/slots';
import { configuration, Variables } from '../../core/Variables';
import { addressUnder, goodReply, understand } from '../ask';

/** One text of several; null when one of them is missing. */
const joined = (...texts: (string | null)[]): string | null => (texts.every(Boolean) ? texts.join('') : null);

/** Where the signed-in member's health record lies, who asks for it, and whose it is. Null is what the app does not know. */
function identity() {
  const user = Variables.primaryUser;
  const scheme = configuration().scheme;
  const memberNumber = user?.memberNumber ?? null;
  const dependantCode = user?.dependantCode ?? slots.currentBeneficiary();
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
  /** What is asked beside whose record it is about. Null: the question is about nobody, and a get. */
  question?: KeyMap | null;
  signal?: AbortSignal;
}

/** Whatever the record replies: a value is refused with reasons, and the report is a document. */
export async function fetchHealthRecord(
  operation: string,
  { question = {}, signal }: Question = {},
): Promise<HttpReply> {
  // Whoever opens her record as soon as the home stands may not be known yet.
  await orNull('identify_person', () => slots.identifyPerson());
  const who = identity();
  const { baseURL, authID, authToken, ...member } = who;
  const address = addressUnder(baseURL, 'v1', 'phr', ...operation.split('/'));
  if (address === null || Object.values(who).includes(null)) throw new CallFailure('not found');
  const headers = { 'Content-Type': 'application/json', id: authID, Authorization: authToken };
  if (question === null) return httpGet(address, { headers, signal });
  return httpPost(address, headers, { body: JSON.stringify({ ...question, ...member }), signal });
}

/** The same reply; of the good ones too, only the status 200 is an answer. */
export function answerIn(reply: HttpReply): HttpReply {
  if (goodReply(reply).status !== 200) throw new CallFailure('refused', { cause: reply.status });
  return reply;
}

/** Asks the signed-in member's health record, as "graph/bmi", and answers what the reader makes of the reply. */
export async function askHealthRecord<R>(
  operation: string,
  read: (body: string) => R,
  question?: Question,
): Promise<R> {
  return understand(answerIn(await fetchHealthRecord(operation, question)).text, read);
}
