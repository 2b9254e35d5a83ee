import { testOperations } from '../__mocks__/operations';
import { signedIn } from './__mocks__/signedIn';
import { getMembershipLetter, getPDFStatement, getPDFTaxCertificate, getPurselyStatements } from './documents';

beforeEach(signedIn);

const MEMBERSHIP = 'GET https://admin/memberships/TSY/1';
const row = (call: () => Promise<unknown>, path: string, name: string) => ({
  call,
  sends: `${MEMBERSHIP}/${path}`,
  headers: { id: '42', authorization: 'token', scheme: 'TSY' },
  reply: '%PDF',
  gives: { name, extension: 'pdf' },
});

testOperations({
  getMembershipLetter: row(() => getMembershipLetter(), 'certificates/member', 'member_letter.pdf'),
  getPDFTaxCertificate: row(() => getPDFTaxCertificate('2025'), 'certificates/tax/2025', '2025.pdf'),
  getPDFStatement: row(() => getPDFStatement('2026-3'), 'statements/member/2026-3', '2026-3.pdf'),
  getPurselyStatements: row(() => getPurselyStatements('2026-3'), 'statements/pursely/2026-3', '2026-3.pdf'),
});
