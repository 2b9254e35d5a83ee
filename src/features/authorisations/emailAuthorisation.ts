import { sendEmail } from '../../clients/legacy/sendEmail';
import type { FileDetails } from '../../core/models/FileDetails';
import type { Result } from '../../core/models/Result';
import type { KeyMap } from '../../core/records';
import { configuration } from '../../core/Variables';
import { sendAndVerify } from '../../forms/flow/sendAndVerify';

const SUBJECT = 'Chronic Authorisation Request';

/** Requests medicine by an e-mail that staff of the scheme read. A refusal may have no message. */
export async function emailAuthorisation(payload: KeyMap, file: FileDetails | null = null): Promise<Result> {
  const { authorisationEmail: to, chronicAuthorisationEmailUrl: url } = configuration();
  const outcome = await sendAndVerify({
    once: {
      about: `medicine ${JSON.stringify([payload, file?.name])}`,
      what: 'request for medicine',
      page: '/request-chronic-authorisations',
    },
    send: () => sendEmail({ to, subject: SUBJECT, url, payload, file }),
  });
  return outcome.success ? { success: true, message: `${SUBJECT}\n submitted` } : outcome;
}
