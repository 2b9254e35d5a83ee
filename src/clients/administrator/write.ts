import { type HttpReply, httpPost } from '../../core/http/http';
import { LogUtils } from '../../core/log/LogUtils';
import { orNull } from '../../core/log/orNull';
import type { Result } from '../../core/models/Result';
import { anything, type KeyMap, nested, record } from '../../core/records';
import { SecureData } from '../../core/stores/SecureData';
import { getString } from '../../core/Variables';
import type { Address } from '../ask';
import { credentials } from './requests';

/** How the administrator answers one kind of write. */
interface Terms {
  /** The usage event that reports a failure. */
  event: string;
  /** Where the outcome's code stands; the number 200 means accepted. */
  code: 'resultCode' | 'status';
  /** What the member is told of an accepted write. */
  message: 'description' | 'referenceNo';
  /** Whether the HTTP status must be 200 too. */
  needsStatus200?: boolean;
}

class Answer extends record({
  resultCode: anything,
  status: anything,
  description: anything,
  stackTrace: anything,
  referenceNo: anything,
}) {}

class Envelope extends record({ Response: nested(Answer) }) {}

const refused = (reason: string | null): Result => ({
  success: false,
  message: reason ?? getString().tryAgainContactSupport,
});

const wording = (value: unknown): string | null =>
  typeof value === 'number' || (typeof value === 'string' && value.trim()) ? String(value) : null;

/** A page of markup or a piece of JSON tells a member nothing. */
const plainText = (body: string): string | null => (/^\s*["[{]|</.test(body) ? null : wording(body));

async function outcomeOf({ status, text: body }: HttpReply, terms: Terms): Promise<Result> {
  const answer = await orNull(terms.event, () => Envelope.fromJson(body).Response);
  if (answer?.[terms.code] === 200 && (status === 200 || !terms.needsStatus200)) {
    return { success: true, message: wording(answer[terms.message]) };
  }
  // The administrator words its refusals under "stackTrace".
  return refused(wording(answer?.stackTrace) ?? wording(answer?.description) ?? plainText(body));
}

/** Sends a change to the administrator. Never fails: what goes wrong is a refusal in words for the member. */
export async function write(address: Address, body: KeyMap, terms: Terms): Promise<Result> {
  if (address === null) return refused(null);
  try {
    const headers = { accept: 'application/json', ...credentials() };
    const outcome = await outcomeOf(await httpPost(address, headers, { body: JSON.stringify(body) }), terms);
    // What was read before the change would otherwise be shown after it.
    if (outcome.success) await SecureData.clearData({ key: 'cache' });
    return outcome;
  } catch (error) {
    void LogUtils.log(terms.event, error);
    return refused(null);
  }
}
