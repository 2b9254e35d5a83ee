import type { DateRange } from '../../core/days';
import type { EventName } from '../../core/log/EventName';
import { nullOnError } from '../../core/log/nullOnError';
import type { FileDetails } from '../../core/models/FileDetails';
import type { Result } from '../../core/models/Result';
import { anything, record, recordsFromJson, text } from '../../core/records';
import { bytesToBase64 } from '../../core/utils';
import { addressAbout, type Url } from '../call';
import { refused } from '../settle';
import type { AuthorisationRequest } from './authorisations/AuthorisationRequest';
import { AuthorisationV2 } from './authorisations/AuthorisationV2';
import { CoPayment } from './authorisations/CoPayment';
import { administratorAddress, lookup, ownNumber } from './requests';
import { findRefusal, send } from './write';

const treatments = (...parts: (string | null)[]) => administratorAddress('cmservice', 'treatments', ...parts);

/** The whole family's authorisations in a period. */
export const getAuthorisationsV2 = ({ from, to }: DateRange): Promise<AuthorisationV2[]> =>
  lookup(
    addressAbout(treatments(), { membershipNo: ownNumber(), startDate: from, endDate: to }),
    (body) => recordsFromJson(AuthorisationV2, body),
    { event: 'get_authorisations' },
  );

export const getAuthorisationCoPayment = (callerReferenceNumber: string | null): Promise<CoPayment[]> =>
  lookup(treatments(callerReferenceNumber, 'surcharges'), (body) => recordsFromJson(CoPayment, body), {
    event: 'get_authorisation_copayment',
  });

/** Sends a request and never fails. If the reader finds no answer in a good reply, the result is unknown. */
const submit = (
  event: EventName,
  address: Url,
  body: object,
  read: (body: string) => Result | null | Promise<Result | null>,
): Promise<Result> =>
  send(event, address, body, async (reply) => {
    if (reply.outcome === 'answered') return read(reply.text);
    const refusal = await findRefusal(reply);
    return refusal && refused(refusal.reason);
  });

class Treatment extends record({ authorisationNumber: anything, callerReferenceNumber: text }) {}

/** The message for a treatment that the administrator has on record. Null if it has no number. */
function booked(treatment: Treatment | null | undefined): Result | null {
  const { authorisationNumber, callerReferenceNumber: data = null } = treatment ?? {};
  const number = authorisationNumber || data;
  if (!number) return null;
  const kind = authorisationNumber ? 'Authorisation' : 'Caller reference';
  const message = `${kind} number:\n ${number}\n You will receive further details by email.`;
  return { status: 'accepted', message, data };
}

/**
 * Requests authorisation of a treatment. The result's `data` is the caller reference number, which is needed to upload
 * documents.
 */
export async function requestAuthorisation(request: AuthorisationRequest): Promise<Result> {
  const read = (body: string) => nullOnError(null, () => booked(Treatment.fromJson(body)));
  const result = await submit('request_authorisation', treatments(), request, read);
  if (result.status === 'accepted') return result;
  // The administrator may have received this request all the same, or an earlier one whose answer was lost.
  const duplicate = await checkforDuplicate(request);
  return duplicate.status === 'accepted' ? duplicate : result;
}

/** Whether the administrator already has the same request. */
const checkforDuplicate = (request: AuthorisationRequest): Promise<Result> =>
  submit('check_for_duplicate', treatments('duplicates'), request, (body) =>
    booked(recordsFromJson(Treatment, body).at(-1)),
  );

class Upload extends record({ documentId: text }) {}

/** Uploads a document for a requested treatment. */
export const uploadAuthorisationDocument = (file: FileDetails, treatmentId: string | null): Promise<Result> =>
  submit(
    'upload_authorisation_document',
    addressAbout(treatments(treatmentId, 'documents'), { user: 'dorv_user' }),
    { mimeType: file.mime ?? null, fileName: file.name, base64File: bytesToBase64(file.bytes) },
    (body) => {
      const data = Upload.fromJson(body).documentId;
      return data ? { status: 'accepted', message: `Document Id ${data}`, data } : null;
    },
  );
