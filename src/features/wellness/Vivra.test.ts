import { getUserConsents, saveConsent } from '../../clients/administrator/consents';
import { VeltUserConsent } from '../../clients/administrator/consents/VeltUserConsent';
import { User } from '../../core/models/User';
import { memberChanges } from '../../core/session';
import { Variables } from '../../core/Variables';
import { Vivra } from './Vivra';

jest.mock('../../clients/administrator/consents');

test.each([
  ['has consented', 'active', true, 0],
  ['never answered', null, false, 1],
  ['has refused', 'rejected', false, 0],
  ['has taken the consent back', 'inactive', false, 0],
])('a member who %s', async (_, status, isActive, granted) => {
  memberChanges();
  jest.mocked(saveConsent).mockClear();
  Variables.primaryUser = new User({ id: 1, memberNumber: '004127758' });
  const entry = status ? [{ resource: { policyRule: 'LOYALTYAPP', status } }] : [];
  jest.mocked(getUserConsents).mockResolvedValue(VeltUserConsent.fromMap({ entry }));
  expect(await Vivra.isActive()).toBe(isActive);
  expect(await Vivra.isActive()).toBe(isActive);
  expect(saveConsent).toHaveBeenCalledTimes(granted);
});
