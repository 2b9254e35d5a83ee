import { sendEmail } from '../../clients/legacy/sendEmail';
import type { DependantCode } from '../../core/memberNumber';
import type { FileDetails } from '../../core/models/FileDetails';
import type { KeyMap } from '../../core/records';
import { configuration } from '../../core/Variables';
import type { Change } from '../../forms/flow/Sending';
import { nameKnown } from '../member';

const SUBJECT = 'Chronic Authorisation Request';
export const SUBMITTED = `${SUBJECT}\n submitted`;

interface Payload extends KeyMap {
  beneficiaryNumber?: DependantCode | null;
}

/** Returns how to request medicine: by an e-mail that staff of the scheme read. */
export function emailAuthorisation(payload: Payload, file: FileDetails | null = null): Change {
  const { authorisationEmail: to, chronicAuthorisationEmailUrl: url } = configuration();
  return {
    what: `request for medicine${file ? ` with "${file.name}"` : ''} for ${nameKnown(payload.beneficiaryNumber)}`,
    subject: { payload, name: file?.name, bytes: file?.bytes },
    call: () => sendEmail({ to, subject: SUBJECT, url, payload, file }),
  };
}
