import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import appConfig from '../../../config/editions/kelo/appconfig.json';
import { getBeneficiaries } from '../../clients/administrator/membership';
import { Beneficiaries } from '../../clients/administrator/membership/Beneficiaries';
import { getClaimsV2 } from '../../clients/product/claims';
import { Claim } from '../../clients/product/claims/Claim';
import { Constants } from '../../core/Constants';
import { Config } from '../../core/config/Config';
import { Nav } from '../../core/Nav';
import { identity } from '../../core/session';
import { Variables } from '../../core/Variables';
import { ClaimsPageV2 } from './ClaimsPageV2';
import { DependantClaimsDetailsPage } from './DependantClaimsDetailsPage';
import { DependantClaimsPage } from './DependantClaimsPage';

jest.mock('../../clients/administrator/membership');
jest.mock('../../clients/product/claims');

const claimOf = (beneficiaryNumber: string, details: object[] = []) =>
  Claim.fromMap({
    paymentDate: '2026-12-08',
    patient: { beneficiaryNumber },
    provider: { practiceDisplay: `Doctor of ${beneficiaryNumber}` },
    items: [{ date: '2026-12-04', details }],
  });

beforeEach(() => {
  Variables.config = Config.fromMap(appConfig);
});

test.each([
  ['the chosen beneficiary', '02', 'Doctor of 02'],
  ['the signed-in member when none was chosen', null, 'Doctor of 01'],
] as const)("shows only the claims of %s, not the whole family's", async (_, code, doctor) => {
  identity.dependantCode = '01';
  jest.mocked(getClaimsV2).mockResolvedValue(['00', '01', '02'].map((each) => claimOf(each)));
  await render(<DependantClaimsPage code={code} />);
  await screen.findByText(doctor);
  expect(screen.getAllByText(/^Doctor/)).toHaveLength(1);
});

test('the main member sees the claims of whom she has chosen', async () => {
  identity.dependantCode = '00';
  const entry = ['00', '02'].map((id) => ({ resource: { id, active: true, name: [{ given: [`Person ${id}`] }] } }));
  jest.mocked(getBeneficiaries).mockResolvedValue(Beneficiaries.fromMap({ entry }));
  jest.mocked(getClaimsV2).mockResolvedValue(['00', '02'].map((each) => claimOf(each)));
  const push = jest.spyOn(Nav, 'push').mockResolvedValue(null);
  await render(<ClaimsPageV2 />);
  await fireEvent.press(await screen.findByText('Person 02'));
  await render(push.mock.lastCall?.[1] as ReactElement);
  expect(await screen.findByText('Doctor of 02')).toBeOnTheScreen();
});

test('shows the claims of the new day after midnight', async () => {
  jest.useFakeTimers({ now: new Date('2026-12-08T23:59:00') });
  jest.mocked(getClaimsV2).mockResolvedValue([]);
  await render(<DependantClaimsPage code="01" />);
  await act(() => jest.advanceTimersByTimeAsync(2 * Constants.minute));
  expect(jest.mocked(getClaimsV2).mock.lastCall?.[0].to).toBe('2026-12-09');
  jest.useRealTimers();
});

test('shows each amount under its label, and leaves out an unknown amount instead of showing R0', async () => {
  const details = [{ amounts: 'vendor', amount: 0 }, { amounts: 'tariff' }, { amounts: 'claimed', amount: 520.5 }];
  await render(<DependantClaimsDetailsPage claim={claimOf('01', details)} />);
  expect(screen.getByText('Amount charged: R\u00A0520.50')).toBeOnTheScreen();
  expect(screen.getByText('Paid to provider: R\u00A00')).toBeOnTheScreen();
  expect(screen.queryByText(/Scheme rate/)).toBeNull();
});
