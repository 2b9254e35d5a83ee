import { sendEmail } from '../../clients/legacy/sendEmail';
import type { FileDetails } from '../../core/models/FileDetails';
import type { KeyMap } from '../../core/records';
import { configuration } from '../../core/Variables';
import type { Change } from '../../forms/flow/Submission';

const SUBJECT = 'Chronic Authorisation Request';
export const SUBMITTED = `${SUBJECT}\n submitted`;

/** Requests medicine by an e-mail that staff of the scheme read. A refusal may have no message. */
export function emailAuthorisation(payload: KeyMap, file: FileDetails | null = null): Change {
  const { authorisationEmail: to, chronicAuthorisationEmailUrl: url } = configuration();
  return {
    what: `request for medicine${file ? ` with "${file.name}"` : ''}`,
    subject: { payload, name: file?.name, bytes: file?.bytes },
    send: () => sendEmail({ to, subject: SUBJECT, url, payload, file }),
  };
}
