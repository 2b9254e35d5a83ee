import type { Config } from '../../core/config/Config';
import { injected } from '../../core/injected';
import { User } from '../../core/models/User';
import { Variables } from '../../core/Variables';
import { testBadReplies, testOperations } from '../__mocks__/operations';
import { Zazazuz } from '../virtual-care/Zazazuz';
import { KeloAuthIntegrations } from './KeloAuthIntegrations';

const { getQuestionnaires, saveQuestionnaireResponse } = KeloAuthIntegrations;

beforeEach(() => {
  KeloAuthIntegrations.token = 'service-1';
  Zazazuz.token = 'partner-1';
  Variables.config = { scheme: 'TSY', baseUrl: 'https://questions', authUrl: 'https://questions/token' } as Config;
  const primaryUser = new User({ id: 42, keloToken: 'token' });
  Variables.primaryUser = primaryUser;
  // The answer after the sign-in may have been lost.
  injected.identifyPerson = async () => {
    primaryUser.uniquePersonId = 'U1';
  };
});

testOperations({
  getQuestionnaires: {
    call: getQuestionnaires,
    sends: 'GET https://questions/v3/questionnaires/tsy',
    headers: { authorization: 'Bearer service-1' },
    reply: { data: [{ id: 1, title: 'Sleep' }] },
    gives: [{ id: 1, title: 'Sleep', url: null }],
  },
  saveQuestionnaireResponse: {
    call: () => saveQuestionnaireResponse('health/back pain', { smoker: 'No' }),
    sends: 'POST https://questions/questionnaires/health/back%20pain/response/tsy',
    headers: { id: '42', authorization: 'token', scheme: 'TSY' },
    body: { name: 'health/back pain', data: { smoker: 'No', uniquePersonId: 'U1' }, token: 'partner-1' },
    reply: { success: true, results: [] },
    gives: { success: true, results: [] },
  },
});

testBadReplies({
  'asking for questionnaires': getQuestionnaires,
  'saving answers': () => saveQuestionnaireResponse('sleep', {}),
});

test('the sign-in page of a Wi-Fi network is not stored as the token', async () => {
  KeloAuthIntegrations.token = null;
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response('<html>Sign in</html>'));
  await expect(getQuestionnaires()).rejects.toMatchObject({ outcome: 'unreadable' });
  expect(KeloAuthIntegrations.token).toBeNull();
});

test('an expired token is renewed once, and an error page is not stored as the token', async () => {
  const fetched = jest
    .spyOn(globalThis, 'fetch')
    .mockClear()
    .mockResolvedValueOnce(new Response('', { status: 401 }))
    .mockResolvedValueOnce(new Response('"service-2"'))
    .mockResolvedValueOnce(new Response('{"data":[]}'))
    .mockResolvedValueOnce(new Response('', { status: 401 }))
    .mockResolvedValue(new Response('<html>', { status: 503 }));
  expect(await getQuestionnaires()).toEqual([]);
  expect(KeloAuthIntegrations.token).toBe('service-2');
  await expect(getQuestionnaires()).rejects.toMatchObject({ outcome: 'refused' });
  expect(KeloAuthIntegrations.token).toBeNull();
  expect(fetched).toHaveBeenCalledTimes(5);
});
