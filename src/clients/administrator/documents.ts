import type { MemberNumber } from '../../core/memberNumber';
import type { FileDetails } from '../../core/models/FileDetails';
import { getPDF } from '../getPDF';
import { membershipAddress } from './requests';

// A period is a month as the administrator writes it: "2026-3".

export const getMembershipLetter = (memberNumber: MemberNumber | null): Promise<FileDetails> =>
  getPDF(membershipAddress(memberNumber, 'certificates', 'member'), 'member_letter');

export const getPDFTaxCertificate = (memberNumber: MemberNumber | null, year: string): Promise<FileDetails> =>
  getPDF(membershipAddress(memberNumber, 'certificates', 'tax', year), year);

export const getPDFStatement = (period: string, memberNumber: MemberNumber | null): Promise<FileDetails> =>
  getPDF(membershipAddress(memberNumber, 'statements', 'member', period), period);

/** Statements of the savings wallet. */
export const getPurselyStatements = (period: string, memberNumber: MemberNumber | null): Promise<FileDetails> =>
  getPDF(membershipAddress(memberNumber, 'statements', 'pursely', period), period);
