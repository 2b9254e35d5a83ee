import { sendEmail } from '../../clients/legacy/sendEmail';
import { LogUtils } from '../../core/log/LogUtils';
import { logData } from '../../core/log/usageLog';
import type { DependantCode } from '../../core/memberNumber';
import type { FileDetails } from '../../core/models/FileDetails';
import { configuration, Variables } from '../../core/Variables';
import type { Change } from '../../forms/flow/Sending';
import type { Submission } from '../../forms/flow/Submission';
import { displayName, getBeneficiaries, identify, initials } from '../member';

/** The fields of the e-mail. Staff of the scheme read the missing ones from the documents. */
async function claimRequest(beneficiaryNumber: DependantCode | null) {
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

/** Begins a claim. Returns how to send a document of it to the scheme's mailbox, each in an e-mail of its own. */
export async function newClaim(
  request: Submission,
  beneficiaryNumber: DependantCode | null = null,
): Promise<(file: FileDetails) => Change> {
  request.begin('claim');
  const patient = beneficiaryNumber ?? (await identify());
  const payload = await claimRequest(patient).catch((error) => {
    void LogUtils.log('new_claim', error);
    throw error;
  });
  const { claimsEmail: to, claimsEmailUrl: url } = configuration();
  return (file) => {
    const { name: fileName, mime, bytes } = file;
    const email = { to, subject: `Claim: Member number ${payload.memberNumber}`, payload, url, fileName };
    return {
      what: `claim "${fileName}"${payload.name ? ` for ${payload.name}` : ''}`,
      subject: { patient, fileName, bytes },
      page: '/claims',
      call: async () => {
        void logData('/new-claim', { ...email, from: payload.emailAddress, mime });
        const result = await sendEmail({ ...email, file });
        if (result.status !== 'unknown')
          void logData('/new-claim', result.status === 'accepted' ? 'claim sent' : 'claim not sent');
        return result;
      },
    };
  };
}
