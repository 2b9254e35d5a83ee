import { render, screen, userEvent } from '@testing-library/react-native';
import appConfig from '../../../config/editions/kelo/appconfig.json';
import { getClaims } from '../../clients/administrator/claims';
import type { ClaimsAdaptor } from '../../clients/administrator/claims/ClaimsAdaptor';
import { Beneficiaries } from '../../clients/administrator/membership/Beneficiaries';
import { exportCSV } from '../../clients/legacy/exportCSV';
import { Config } from '../../core/config/Config';
import { addDays, DateRange, today } from '../../core/days';
import { User } from '../../core/models/User';
import { Nav } from '../../core/Nav';
import { identity } from '../../core/session';
import { Variables } from '../../core/Variables';
import { DateRangePickerWidget } from '../../forms/pickers/DateRangePickerWidget';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { MedicalAidBloc } from '../member';
import { ClaimsPage } from './ClaimsPage';
import { claimStories } from './stories';

jest.mock('../../clients/administrator/claims');
jest.mock('../../clients/legacy/exportCSV');

const claims = ['C1', 'C2'].map((claimNumber) => ({ claimNumber, items: [{ treatmentDate: '2026-12-04' }] }));

beforeEach(() => {
  identity.dependantCode = '00';
  MedicalAidBloc.beneficiaries = Beneficiaries.fromMap({ entry: [] });
  Variables.config = Config.fromMap(appConfig);
  jest.spyOn(Nav, 'push').mockResolvedValue(null);
  jest.mocked(getClaims).mockResolvedValue({ claims } as unknown as ClaimsAdaptor);
  jest.mocked(exportCSV).mockReset().mockResolvedValue({ status: 'accepted', message: null });
});

test.each([
  ['the claims of its own period', 'naledi@example.co.za', 1],
  ['nothing without an e-mail address', null, 0],
])('"Export" sends %s', async (_, emailAddress, times) => {
  Variables.primaryUser = new User({ id: 1, emailAddress });
  const period = DateRange.order(addDays(today(), -60), addDays(today(), -30));
  jest.spyOn(DateRangePickerWidget, 'getRange').mockResolvedValue(period);
  await render(<ClaimsPage />);
  await userEvent.press(screen.getByRole('button', { name: /\d{4}.*\d{4}/ }));
  // Another timeline, which shows the last weeks.
  await claimStories({ dateRange: null, types: [] });
  await userEvent.press(screen.getByRole('button', { name: 'Export' }));
  const sent = jest.mocked(exportCSV).mock.calls.map(([rows]) => rows.map((row) => row['Claim Number']));
  expect(sent).toEqual(times ? [['C1', 'C2']] : []);
  expect(jest.mocked(getClaims).mock.lastCall?.[0]).toBe(times ? period : undefined);
});

test('an export without an answer is not called sent', async () => {
  Variables.primaryUser = new User({ id: 1, emailAddress: 'naledi@example.co.za' });
  jest.mocked(exportCSV).mockResolvedValue({ status: 'unknown', message: null });
  const show = jest.spyOn(AlertPage, 'show').mockResolvedValue(null);
  const doubt = jest.spyOn(AlertPage, 'showRefusal').mockResolvedValue(null);
  await render(<ClaimsPage />);
  await userEvent.press(screen.getByRole('button', { name: 'Export' }));
  expect(doubt.mock.lastCall?.[1].message).toContain('naledi@example.co.za');
  expect(show).not.toHaveBeenCalled();
});
