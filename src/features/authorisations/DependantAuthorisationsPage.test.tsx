import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import edition from '../../../config/editions/kelo/appconfig.json';
import { AuthorisationV2 } from '../../clients/administrator/authorisations/AuthorisationV2';
import { CoPayment } from '../../clients/administrator/authorisations/CoPayment';
import { getAuthorisationCoPayment, getAuthorisationsV2 } from '../../clients/administrator/treatments';
import { Config } from '../../core/config/Config';
import { addDays, formatDay, today } from '../../core/days';
import { invalidate } from '../../core/invalidate';
import { Nav } from '../../core/Nav';
import { Variables } from '../../core/Variables';
import { DependantAuthorisationsPage } from './DependantAuthorisationsPage';

jest.mock('../../clients/administrator/treatments');
jest.mock('../../clients/administrator/membership');

test("lists only the patient's own authorisations of the last 90 days, including today", async () => {
  Variables.config = Config.fromMap(edition);
  const of = (dependentCode: string) =>
    AuthorisationV2.fromMap({
      dependentCode,
      rfaDescription: `Scan of ${dependentCode}`,
      fromDate: today(),
      toDate: today(),
      providers: [],
    });
  jest.mocked(getAuthorisationsV2).mockResolvedValue([of('00'), of('01')]);
  await render(<DependantAuthorisationsPage code="01" />);
  expect(await screen.findByText('Scan of 01')).toBeVisible();
  expect(screen.queryByText('Scan of 00')).toBeNull();
  expect(jest.mocked(getAuthorisationsV2).mock.lastCall).toEqual([{ from: addDays(today(), -89), to: today() }]);
  expect(screen.getByText(formatDay(addDays(today(), -90)))).toBeVisible();
});

test('an empty list says whose it is', async () => {
  Variables.config = Config.fromMap(edition);
  jest.mocked(getAuthorisationsV2).mockResolvedValue([]);
  await render(<DependantAuthorisationsPage code="01" />);
  expect(await screen.findByText(/couldn't find results/)).toBeVisible();
  expect(screen.getByText(/^Patient:/)).toBeVisible();
});

test('an open authorisation shows what the scheme has decided since', async () => {
  Variables.config = Config.fromMap(edition);
  const push = jest.spyOn(Nav, 'push').mockResolvedValue(null);
  const scan = (status: string, callerReferenceNumber: string) =>
    AuthorisationV2.fromMap({
      dependentCode: '01',
      callerReferenceNumber,
      status,
      fromDate: today(),
      toDate: today(),
      providers: [],
    });
  jest.mocked(getAuthorisationsV2).mockResolvedValue([scan('Declined', 'CR1'), scan('Pending', 'CR2')]);
  jest.mocked(getAuthorisationCoPayment).mockResolvedValue([]);
  await render(<DependantAuthorisationsPage code="01" />);
  await fireEvent.press(await screen.findByRole('button', { name: /CR2/ }));
  await render(push.mock.lastCall?.[1] as ReactElement);
  expect(await screen.findByText('PENDING')).toBeOnTheScreen();
  jest.mocked(getAuthorisationsV2).mockResolvedValue([scan('Declined', 'CR1'), scan('Approved', 'CR2')]);
  const surcharges = [
    { type: 'CO_PAYMENT', amount: 1500 },
    { type: 'LEVY', amount: 90 },
  ];
  jest.mocked(getAuthorisationCoPayment).mockResolvedValue(surcharges.map((one) => CoPayment.fromMap(one)));
  await act(async () => invalidate());
  expect(await screen.findByText('APPROVED')).toBeOnTheScreen();
  expect(await screen.findByText('R\u00A01\u00A0500')).toBeOnTheScreen();
  expect(screen.queryByText('R\u00A090')).toBeNull();
});
