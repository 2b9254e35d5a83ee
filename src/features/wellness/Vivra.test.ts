import { getUserConsents, saveConsent } from '../../clients/administrator/consents';
import { VeltUserConsent } from '../../clients/administrator/consents/VeltUserConsent';
import { CallFailure } from '../../core/http/http';
import { User } from '../../core/models/User';
import { memberChanges } from '../../core/session';
import { Variables } from '../../core/Variables';
import { MedicalAidBloc } from '../member';
import { Vivra } from './Vivra';

jest.mock('../../clients/administrator/consents');

const answered = (status: string) => [{ resource: { policyRule: 'LOYALTYAPP', status } }];

beforeEach(() => {
  memberChanges();
  jest.mocked(saveConsent).mockClear();
  Variables.primaryUser = new User({ id: 1, memberNumber: '004127758' });
  MedicalAidBloc.beneficiaryNumber = '01';
});

test.each([
  ['has consented', answered('active'), true, 0],
  ['never answered', [], false, 1],
  ['has refused', answered('rejected'), false, 0],
  ['has taken the consent back', answered('inactive'), false, 0],
  ['has answered in a word that nobody knows', answered('Refused'), false, 0],
  ['may have answered', [{}], false, 0],
])('a member who %s', async (_, entry, isActive, granted) => {
  jest.mocked(getUserConsents).mockResolvedValue(VeltUserConsent.fromMap({ entry }));
  expect(await Vivra.isActive()).toBe(isActive);
  expect(await Vivra.isActive()).toBe(isActive);
  const consent = ['01', '004127758', 'LOYALTYAPP', [{ sequence: '485', granted: true }]];
  expect(jest.mocked(saveConsent).mock.calls).toEqual(Array(granted).fill(consent));
});

test('while the answers cannot be read nothing is granted, and they are asked for again', async () => {
  jest.mocked(getUserConsents).mockRejectedValueOnce(new CallFailure('no connection'));
  expect(await Vivra.isActive()).toBe(false);
  jest.mocked(getUserConsents).mockResolvedValue(VeltUserConsent.fromMap({ entry: answered('active') }));
  expect(await Vivra.isActive()).toBe(true);
  expect(saveConsent).not.toHaveBeenCalled();
});
