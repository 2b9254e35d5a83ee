import { fireEvent, render, screen } from '@testing-library/react-native';
import edition from '../../../config/editions/kelo/appconfig.json';
import { signedIn } from '../../clients/administrator/__mocks__/signedIn';
import { Config } from '../../core/config/Config';
import { Variables } from '../../core/Variables';
import { OpenFlow } from '../../forms/flow/Flow';
import { AddRemoveDependantBloc } from './adding/AddDependantPage';
import { steps } from './adding/steps';
import { RemoveDependantBloc } from './removing/openRemoval';

const adding = new OpenFlow(AddRemoveDependantBloc, { isMarried: true });
const removing = new OpenFlow(RemoveDependantBloc);

test.each([
  ['Date of birth', adding, steps.personalDetails.name],
  ['Date of marriage', adding, steps.maritalStatus.name],
  ['Date of divorce', adding, steps.divorceDetails.name],
  ['Date of adoption', adding, steps.proofOfAdoption.name],
  ['Date of death', removing, 'previous-medicalaid-details'],
])('the %s can not be in the future', async (field, flow, name) => {
  signedIn();
  Variables.config = Config.fromMap(edition);
  await render(flow.page(name));
  await fireEvent.press(screen.getByRole('button', { name: new RegExp(`^${field}`) }));
  expect(screen.getByRole('button', { name: 'Later month' })).toBeDisabled();
});
