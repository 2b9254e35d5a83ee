import { fireEvent, render, screen } from '@testing-library/react-native';
import appConfig from '../../../config/editions/kelo/appconfig.json';
import { getPDFStatement, getPDFTaxCertificate, getPurselyStatements } from '../../clients/administrator/documents';
import { Coverage } from '../../clients/administrator/membership/Coverage';
import { Config } from '../../core/config/Config';
import { CallFailure } from '../../core/http/http';
import { User } from '../../core/models/User';
import { identity } from '../../core/session';
import { Variables } from '../../core/Variables';
import { MedicalAidBloc } from '../member';
import { DocumentLibraryPage } from './DocumentLibraryPage';
import { MedicalStatementPage, PurselyStatementPage, TaxCertificatePage } from './statements';

jest.mock('../../clients/administrator/documents');

test.each([
  ['in January', '2027-01-31T12:00', '2026', '2026'],
  ['in February', '2027-02-28T12:00', '2027', '2026'],
  ['from March on', '2027-03-01T12:00', '2027', '2027'],
])('%s only years that have a document are offered', async (_, now, ofStatement, ofCertificate) => {
  jest.useFakeTimers({ now: new Date(now) });
  Variables.config = Config.fromMap(appConfig);
  // The child has joined later.
  const joined = { '02': '2026-11-01', '00': '2025-02-01' };
  const entry = Object.entries(joined).map(([id, start]) => ({ resource: { id, period: { start } } }));
  MedicalAidBloc.coverage = Coverage.fromMap({ entry });
  const years = () => screen.getAllByText(/^20\d\d$/).map((year) => year.props.children);
  const upTo = (latest: string) => ['2027', '2026', '2025'].filter((year) => year <= latest);

  await render(<MedicalStatementPage />);
  await screen.findByText('2025');
  expect(years()).toEqual(upTo(ofStatement));
  await render(<TaxCertificatePage />);
  await screen.findByText('2025');
  expect(years()).toEqual(upTo(ofCertificate));
});

test.each([
  ['statement', MedicalStatementPage, getPDFStatement, '2025-3'],
  ["wallet's statement", PurselyStatementPage, getPurselyStatements, '2025-3'],
  ['tax certificate', TaxCertificatePage, getPDFTaxCertificate, '2025'],
])('the %s of the chosen period is fetched', async (_, Page, fetched, period) => {
  jest.useFakeTimers({ now: new Date('2027-01-31T12:00') });
  jest.mocked(fetched).mockRejectedValue(new CallFailure('cancelled'));
  await render(<Page />);
  await fireEvent.press(await screen.findByText('2025'));
  if (period.includes('-')) await fireEvent.press(await screen.findByText('Mar'));
  expect(fetched).toHaveBeenCalledWith(period);
});

const ofMainMember = ['Monthly statements', 'Tax certificate', 'Wallet statements'];

test.each([
  ['the main member', '00', ofMainMember],
  ['a dependant', '01', []],
] as const)("%s is offered these of the main member's documents", async (_, code, offered) => {
  jest.useRealTimers();
  Variables.config = Config.fromMap(appConfig);
  Variables.primaryUser = new User({ memberNumber: '1', planName: 'Flexi 240' });
  identity.dependantCode = code;
  MedicalAidBloc.coverage = Coverage.fromMap({ entry: [] });
  await render(<DocumentLibraryPage />);
  await screen.findByText('Other documents');
  expect(ofMainMember.filter((title) => screen.queryByText(title))).toEqual(offered);
});
