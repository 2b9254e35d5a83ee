import type { HttpReply } from '../../core/http/http';
import { orNull } from '../../core/log/orNull';
import type { FileDetails } from '../../core/models/FileDetails';
import type { Result } from '../../core/models/Result';
import { anything, record, recordsFromJson, text } from '../../core/records';
import { bytesToBase64 } from '../../core/utils';
import { type Address, addressAbout } from '../ask';
import type { AuthorisationRequest } from './authorisations/AuthorisationRequest';
import { AuthorisationV2 } from './authorisations/AuthorisationV2';
import { CoPayment } from './authorisations/CoPayment';
import { administratorAddress, lookup } from './requests';
import { inWords, reasonIn, refused, send } from './write';

const treatments = (...parts: (string | null)[]) => administratorAddress('cmservice', 'treatments', ...parts);

/** The whole family's authorisations of a time; the days are written "YYYY-MM-DD". */
export const getAuthorisationsV2 = (
  endDate: string,
  membershipNo: string | null,
  startDate: string,
): Promise<AuthorisationV2[]> =>
  lookup(
    addressAbout(treatments(), { membershipNo, startDate, endDate }),
    (body) => recordsFromJson(AuthorisationV2, body),
    { event: 'get_authorisations' },
  );

export const getAuthorisationCoPayment = (callerReferenceNumber: string | null): Promise<CoPayment[]> =>
  lookup(treatments(callerReferenceNumber, 'surcharges'), (body) => recordsFromJson(CoPayment, body), {
    event: 'get_authorisation_copayment',
  });

/** Sends a request that never fails. When the reader finds no answer in the reply, it was refused. */
const submit = (
  event: string,
  address: Address,
  body: object,
  read: (reply: HttpReply) => Result | null | Promise<Result | null>,
): Promise<Result> =>
  inWords(
    event,
    send(address, body, async (reply) => (await read(reply)) ?? refused(await reasonIn(event, reply.text))),
  );

class Treatment extends record({ authorisationNumber: anything, callerReferenceNumber: text }) {}

/** What the member is told of a treatment that the administrator has; nothing when no number names it. */
function booked(treatment: Treatment | null | undefined): Result | null {
  const { authorisationNumber, callerReferenceNumber: data = null } = treatment ?? {};
  const number = authorisationNumber || data;
  if (!number) return null;
  const kind = authorisationNumber ? 'Authorisation' : 'Caller reference';
  const message = `${kind} number:\n ${number}\n You will receive further details by email.`;
  return { success: true, message, data };
}

/** Asks for a treatment. The answer's `data` is the caller reference number, under which documents are handed in. */
export const requestAuthorisation = (request: AuthorisationRequest): Promise<Result> =>
  submit('request_authorisation', treatments(), request, async ({ status, text: body }) => {
    if (status !== 200 && status !== 400) return null;
    const treatment = status === 200 ? await orNull(null, () => Treatment.fromJson(body)) : null;
    const accepted = booked(treatment);
    if (accepted) return accepted;
    // The administrator may have the request all the same, or from an earlier attempt whose answer was lost.
    const duplicate = await checkforDuplicate(request);
    return duplicate.success || status === 200 ? duplicate : null;
  });

/** Whether the administrator has this very request already. */
const checkforDuplicate = (request: AuthorisationRequest): Promise<Result> =>
  submit('check_for_duplicate', treatments('duplicates'), request, ({ status, text: body }) =>
    status === 200 ? booked(recordsFromJson(Treatment, body).at(-1)) : null,
  );

class Upload extends record({ documentId: text }) {}

/** Hands in a document for a treatment that was asked for. */
export const uploadAuthorisationDocument = (file: FileDetails, treatmentId: string | null): Promise<Result> =>
  submit(
    'upload_authorisation_document',
    addressAbout(treatments(treatmentId, 'documents'), { user: 'dorv_user' }),
    { mimeType: file.mime ?? null, fileName: file.name, base64File: bytesToBase64(file.bytes) },
    ({ status, text: body }) => {
      const data = status === 200 ? Upload.fromJson(body).documentId : null;
      return data ? { success: true, message: `Document Id ${data}`, data } : null;
    },
  );
