import type { Config } from '../../core/config/Config';
import { injected } from '../../core/injected';
import { User } from '../../core/models/User';
import { record, required, whole } from '../../core/records';
import { identity } from '../../core/session';
import { Variables } from '../../core/Variables';
import { testBadReplies, testOperations } from '../__mocks__/operations';
import { callHealthRecord, fetchHealthRecord } from './requests';

jest.mock('../../core/platform/environment', () => ({ environment: { baseUrl: 'https://product' } }));

const user = {
  id: 7,
  memberNumber: '900',
  uniquePersonId: 'U1',
  idNumber: '8804120000000',
  keloToken: 'token',
} as const;
const member = {
  memberNumber: '900',
  dependantCode: '01',
  schemeCode: 'TSY',
  uniquePersonId: 'U1',
  legalReferenceNumber: '8804120000000',
};
const headers = { id: 'tsy90001', authorization: 'token' };

beforeEach(() => {
  identity.dependantCode = '01';
  injected.identifyPerson = async () => {};
  Variables.config = { scheme: 'Tsy' } as Config;
  Variables.primaryUser = new User(user);
});

const graph = () => callHealthRecord('graph/bmi', JSON.parse, { question: { dateType: 'year' } });

testOperations({
  'a request about the member': {
    isPlain: true,
    call: graph,
    sends: 'POST https://product/v1/phr/graph/bmi',
    headers,
    body: { dateType: 'year', ...member },
    reply: { data: [] },
    gives: { data: [] },
  },
  'a request that is not about a member': {
    isPlain: true,
    call: () => callHealthRecord('inputs/indications', JSON.parse, { question: null }),
    sends: 'GET https://product/v1/phr/inputs/indications',
    headers,
    reply: [{ name: 'Weight' }],
    gives: [{ name: 'Weight' }],
  },
});

class Summary extends record({ currentHealthScore: required(whole) }) {}

testBadReplies({ 'asking the health record': () => callHealthRecord('summary', (body) => Summary.fromJson(body)) });

test('only the status 200 is an answer, but the body of a refusal can be read', async () => {
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response('{}', { status: 201 }));
  await expect(graph()).rejects.toMatchObject({ outcome: 'refused' });
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response('too high', { status: 400 }));
  expect(await fetchHealthRecord('submit/indications')).toMatchObject({ status: 400, text: 'too high' });
});

test('a member whose ids are not known yet is looked up first', async () => {
  const fetched = jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response('{}'));
  const primaryUser = new User({ ...user, uniquePersonId: null });
  Object.assign(Variables, { primaryUser });
  identity.dependantCode = null;
  injected.identifyPerson = async () => {
    identity.dependantCode = '01';
    primaryUser.uniquePersonId = 'U1';
  };
  await graph();
  expect(JSON.parse(String(fetched.mock.lastCall?.[1]?.body))).toMatchObject(member);
});

test('a member without an identity number has a record too', async () => {
  const fetched = jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response('{}'));
  Variables.primaryUser = new User({ ...user, idNumber: '' });
  await graph();
  expect(JSON.parse(String(fetched.mock.lastCall?.[1]?.body))).toMatchObject({ legalReferenceNumber: '' });
});

test.each(['memberNumber', 'dependantCode', 'uniquePersonId', 'idNumber', 'keloToken'])(
  'without %s no request is sent',
  async (missing) => {
    const fetched = jest.spyOn(globalThis, 'fetch').mockClear();
    Variables.primaryUser = new User({ ...user, [missing]: null });
    if (missing === 'dependantCode') identity.dependantCode = null;
    await expect(graph()).rejects.toMatchObject({ outcome: 'not found' });
    expect(fetched).not.toHaveBeenCalled();
  },
);
