import { getUserConsents } from '../../clients/administrator/consents';
import { VeltUserConsent } from '../../clients/administrator/consents/VeltUserConsent';
import { CallFailure } from '../../core/http/http';
import { User } from '../../core/models/User';
import { identity } from '../../core/session';
import { Variables } from '../../core/Variables';
import { Vivra } from './Vivra';

jest.mock('../../clients/administrator/consents');

const answered = (status: string) => [{ resource: { policyRule: 'LOYALTYAPP', status } }];

test.each([
  ['has consented', answered('active'), true],
  ['was never asked', [], false],
  ['has refused', answered('rejected'), false],
  ['has withdrawn the consent', answered('inactive'), false],
  ['has an unknown consent', null, false],
])('only an active consent counts: a member who %s', async (_, entry, isActive) => {
  Variables.primaryUser = new User({ id: 1, memberNumber: '004127758' });
  identity.dependantCode = '01';
  jest.mocked(getUserConsents).mockImplementation(async () => {
    if (!entry) throw new CallFailure('no connection');
    return VeltUserConsent.fromMap({ entry });
  });
  expect(await Vivra.isActive()).toBe(isActive);
});
