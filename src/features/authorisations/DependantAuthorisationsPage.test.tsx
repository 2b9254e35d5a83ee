import { render, screen } from '@testing-library/react-native';
import edition from '../../../config/editions/kelo/appconfig.json';
import { AuthorisationV2 } from '../../clients/administrator/authorisations/AuthorisationV2';
import { getAuthorisationsV2 } from '../../clients/administrator/treatments';
import { Config } from '../../core/config/Config';
import { addDays, formatDay, today } from '../../core/days';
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
  expect(jest.mocked(getAuthorisationsV2).mock.lastCall).toEqual([today(), null, addDays(today(), -89)]);
  expect(screen.getByText(formatDay(addDays(today(), -90)))).toBeVisible();
});
