import { sendEmail } from '../../clients/legacy/sendEmail';
import { failedResult } from '../../core/http/errorMessage';
import { LogUtils } from '../../core/log/LogUtils';
import { logData } from '../../core/log/usageLog';
import type { FileDetails } from '../../core/models/FileDetails';
import type { Result } from '../../core/models/Result';
import { configuration, Variables } from '../../core/Variables';
import { sendAndVerify } from '../../forms/flow/sendAndVerify';
import { displayName, getBeneficiaries, identify, initials } from '../member';

/** The fields of the e-mail. Staff of the scheme read the missing ones from the documents. */
async function claimRequest(beneficiaryNumber: string | null) {
  // `displayName` needs the family.
  await getBeneficiaries();
  const { memberNumber = null, emailAddress = null } = Variables.primaryUser ?? {};
  const name = displayName(beneficiaryNumber);
  return {
    emailAddress,
    name: name?.split(' ')[0] ?? null,
    treatmentDate: null,
    amountCharged: null,
    tariff: null,
    icd10: null,
    notes: null,
    memberNumber,
    initials: initials(beneficiaryNumber),
    displayName: name,
  };
}

/** Sends one document to the scheme's mailbox. Never rejects. A refusal may have no message. */
export async function newClaim(beneficiaryNumber: string | null, file: FileDetails): Promise<Result> {
  try {
    const patient = beneficiaryNumber ?? (await identify());
    const payload = await claimRequest(patient);
    const { claimsEmail: to, claimsEmailUrl: url } = configuration();
    const { name: fileName, mime } = file;
    const email = { to, subject: `Claim: Member number ${payload.memberNumber}`, payload, url, fileName };
    void logData('/new-claim', { ...email, from: payload.emailAddress, mime });
    const outcome = await sendAndVerify({
      once: {
        about: `claim ${patient} ${fileName} ${file.bytes.length}`,
        what: `claim "${fileName}"${payload.name ? ` for ${payload.name}` : ''}`,
        page: '/claims',
      },
      send: () => sendEmail({ ...email, file }),
    });
    void logData('/new-claim', outcome.success ? 'claim sent' : 'claim not sent');
    return outcome;
  } catch (error) {
    void LogUtils.log('new_claim', error);
    return failedResult(error, null);
  }
}
