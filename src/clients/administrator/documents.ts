import type { FileDetails } from '../../core/models/FileDetails';
import { getPDF } from '../getPDF';
import { membershipAddress } from './requests';

// A period is a month as the administrator writes it: "2026-3".

export const getMembershipLetter = (): Promise<FileDetails> =>
  getPDF(membershipAddress('certificates', 'member'), 'member_letter');

export const getPDFTaxCertificate = (year: string): Promise<FileDetails> =>
  getPDF(membershipAddress('certificates', 'tax', year), year);

export const getPDFStatement = (period: string): Promise<FileDetails> =>
  getPDF(membershipAddress('statements', 'member', period), period);

/** Statements of the savings wallet. */
export const getPurselyStatements = (period: string): Promise<FileDetails> =>
  getPDF(membershipAddress('statements', 'pursely', period), period);
