import { act, fireEvent, render, screen } from '@testing-library/react-native';
import edition from '../../../config/editions/kelo/appconfig.json';
import { signedIn } from '../../clients/administrator/__mocks__/signedIn';
import { Constants } from '../../core/Constants';
import { Config } from '../../core/config/Config';
import { Variables } from '../../core/Variables';
import { OpenFlow } from '../../forms/flow/Flow';
import { AddRemoveDependantBloc } from './adding/AddDependantPage';
import { steps } from './adding/steps';
import { RemoveDependantBloc } from './removing/openRemoval';

const adding = new OpenFlow(AddRemoveDependantBloc, { isMarried: true });
const removing = new OpenFlow(RemoveDependantBloc);

beforeEach(() => {
  signedIn();
  Variables.config = Config.fromMap(edition);
});
afterEach(() => jest.useRealTimers());

test.each([
  ['Date of birth', adding, steps.personalDetails.name],
  ['Date of marriage', adding, steps.maritalStatus.name],
  ['Date of divorce', adding, steps.divorceDetails.name],
  ['Date of adoption', adding, steps.proofOfAdoption.name],
  ['Date of death', removing, 'previous-medicalaid-details'],
])('the %s can not be in the future', async (field, flow, name) => {
  await render(flow.page(name));
  await fireEvent.press(screen.getByRole('button', { name: new RegExp(`^${field}`) }));
  expect(screen.getByRole('button', { name: 'Later month' })).toBeDisabled();
});

test('a last day of cover that is chosen just before the month ends has to be chosen anew', async () => {
  jest.useFakeTimers({ now: new Date(2027, 0, 31, 23, 58) });
  await render(removing.page('remove-dependant-date'));
  await fireEvent.press(screen.getByRole('button', { name: '2027-02-28' }));
  for (const canGoOn of [true, false]) {
    await act(() => jest.advanceTimersByTime(Constants.minute));
    expect(screen.queryByRole('button', { name: 'Submit', disabled: !canGoOn })).toBeTruthy();
  }
});
