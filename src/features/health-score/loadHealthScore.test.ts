import { getUserConsents } from '../../clients/administrator/consents';
import { VeltUserConsent } from '../../clients/administrator/consents/VeltUserConsent';
import { syncHealthKitData } from '../../clients/health-score/healthKit';
import { Ombrix } from '../../clients/health-score/Ombrix';
import type { Config } from '../../core/config/Config';
import { CallFailure } from '../../core/http/http';
import { User } from '../../core/models/User';
import { identity } from '../../core/session';
import { Variables } from '../../core/Variables';
import { loadHealthScore } from './loadHealthScore';
import { sendHealthData } from './sendHealthData';

jest.mock('../../clients/administrator/consents');
jest.mock('../../clients/health-score/healthKit');
jest.mock('../../core/getOS', () => ({ getOS: () => 'ios' }));

const answered = (status: string) => [{ resource: { policyRule: 'LOYALTYAPP', status } }];

test.each([
  ['has joined the wellness programme: her score and her phone', answered('active'), 1, 1],
  // She links a phone only after a page that says what the partner learns.
  ['was never asked about it: only a phone that she links', [], 0, 1],
  ['has refused it: nothing', answered('rejected'), 0, 0],
  ['has left it: nothing', answered('inactive'), 0, 0],
  ['may have refused it: nothing', null, 0, 0],
])('what the partner gets of a member who %s', async (_, entry, scores, phones) => {
  Variables.config = { vivraEnabled: true } as Config;
  Variables.primaryUser = new User({ id: 1, memberNumber: '004127758' });
  identity.dependantCode = '01';
  jest.mocked(getUserConsents).mockImplementation(async (number) => {
    if (!entry) throw new CallFailure('no connection');
    // What the main member has joined is hers.
    return VeltUserConsent.fromMap({ entry: number === '01' ? entry : answered('active') });
  });
  const score = jest
    .spyOn(Ombrix, 'getLatestScoreList')
    .mockReset()
    .mockResolvedValue({} as never);
  jest.mocked(syncHealthKitData).mockReset();
  await loadHealthScore().catch(() => {});
  await sendHealthData().catch(() => {});
  expect(score).toHaveBeenCalledTimes(scores);
  expect(syncHealthKitData).toHaveBeenCalledTimes(phones);
});

test('an old "Yes" that arrives after her "No" tells the partner nothing', async () => {
  const old = Promise.withResolvers<VeltUserConsent>();
  jest.mocked(getUserConsents).mockReturnValue(old.promise);
  const score = jest.spyOn(Ombrix, 'getLatestScoreList').mockClear();
  const page = new AbortController();
  const loading = loadHealthScore(undefined, page.signal);
  // A change makes pages load anew.
  page.abort();
  old.resolve(VeltUserConsent.fromMap({ entry: answered('active') }));
  await expect(loading).rejects.toMatchObject({ outcome: 'cancelled' });
  expect(score).not.toHaveBeenCalled();
});
