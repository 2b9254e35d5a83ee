import { render, screen } from '@testing-library/react-native';
import appConfig from '../../../config/editions/kelo/appconfig.json';
import { Coverage } from '../../clients/administrator/membership/Coverage';
import { Config } from '../../core/config/Config';
import { Variables } from '../../core/Variables';
import { MedicalAidBloc } from '../member';
import { MedicalStatementPage, TaxCertificatePage } from './statements';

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
