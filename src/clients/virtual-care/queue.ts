import { type KeyMap, refuse } from '../../core/records';
import { configuration, Variables } from '../../core/Variables';
import { fetchReply, parseReply, reportFailure } from '../call';

/** The edition's setting is the complete address. */
function queueAddress(): string | null {
  const { virtualCareOnstaging, virtualCareBaseUrlStaging, virtualCareBaseUrlProduction } = configuration();
  return virtualCareOnstaging ? virtualCareBaseUrlStaging : virtualCareBaseUrlProduction;
}

/** The reply must be an address and nothing else. A broken server may send an error page. */
const callAddress = (body: string): string =>
  /^https?:\/\/\S+$/i.test(body.trim()) ? body.trim() : refuse('', 'web address', body);

/** Puts a patient into a doctor's queue. Returns the address of the call. */
export function joinQueue(patient: KeyMap, signal?: AbortSignal): Promise<string> {
  const { credentials } = Variables.primaryUser ?? {};
  const reply = fetchReply(queueAddress(), { headers: credentials, body: JSON.stringify(patient), signal });
  return reportFailure(
    'join_virtual_care_queue',
    // Any other good status means that there is no call yet.
    reply.then(({ status, text }) => parseReply(status === 200 ? text : '', callAddress)),
  );
}
