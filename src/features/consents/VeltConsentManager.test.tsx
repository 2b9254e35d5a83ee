import { render, screen } from '@testing-library/react-native';
import edition from '../../../config/editions/kelo/appconfig.json';
import { getConsents, getUserConsents } from '../../clients/administrator/consents';
import { Policy } from '../../clients/administrator/consents/VeltConsent';
import { VeltUserConsent } from '../../clients/administrator/consents/VeltUserConsent';
import { Config } from '../../core/config/Config';
import { identity } from '../../core/session';
import { Variables } from '../../core/Variables';
import { VeltConsentManager } from './VeltConsentManager';

jest.mock('../../clients/administrator/consents');

test("a dependant sees his own answers, not the main member's", async () => {
  Variables.config = Config.fromMap(edition);
  identity.dependantCode = '01';
  jest.mocked(getConsents).mockResolvedValue([Policy.fromMap({ name: 'NEWS' })]);
  const answered = (status: string) =>
    VeltUserConsent.fromMap({ entry: [{ resource: { policyRule: 'NEWS', status } }] });
  jest.mocked(getUserConsents).mockImplementation(async (number) => answered(number === '01' ? 'rejected' : 'active'));
  await render(<VeltConsentManager />);
  expect(await screen.findByText('Consent rejected')).toBeOnTheScreen();
});
