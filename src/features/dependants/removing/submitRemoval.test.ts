import { signedIn } from '../../../clients/administrator/__mocks__/signedIn';
import type { Day } from '../../../core/days';
import { reply } from '../../../core/http/__mocks__/reply';
import { CallFailure, httpGet, httpPost } from '../../../core/http/http';
import { notifyMemberChange } from '../../../core/session';
import { SecureData } from '../../../core/stores/SecureData';
import { configuration } from '../../../core/Variables';
import { PickedFile } from '../../../forms/blocks/PickedFile';
import { asked, submitted } from '../../../forms/flow/__mocks__/submitted';
import { getDates, submitRemoval } from './submitRemoval';

jest.mock('../../../core/http/http');
const post = jest.mocked(httpPost);

/** The answers of both branches: the member has changed the reason on the way. */
const removal = {
  beneficiaryNumber: '02',
  date: '2027-03-31' as Day,
  dateOfDeath: '2026-12-05' as Day,
  deathCertificate: new PickedFile('certificate.pdf', Uint8Array.of(37)),
} as const;

beforeEach(() => {
  jest.useFakeTimers({
    now: new Date(2026, 11, 31, 23, 30),
    doNotFake: ['setImmediate', 'queueMicrotask', 'nextTick'],
  });
  signedIn();
  jest.mocked(httpGet).mockResolvedValue(reply({ entry: [] }));
  post.mockReset();
});
afterEach(() => jest.useRealTimers());

test('offers the last day of each of the next six months', () => {
  expect(getDates()).toEqual(['2027-01-31', '2027-02-28', '2027-03-31', '2027-04-30', '2027-05-31', '2027-06-30']);
});

const family = 'https://admin/memberships/TSY/1';
const terminate = `${family}/beneficiaries/terminate`;
/** The certificate is uploaded under the signed-in member's number. */
const documents = `${family}/documents?dependantNumber=00`;
test.each([
  ['Other reason', 'LEFT', '2027-03-31', [terminate]],
  ['Dependant passed away', 'DEC', '2026-12-31', [terminate, documents]],
] as const)('%s', async (terminationReason, code, day, addresses) => {
  post.mockResolvedValue(reply({ Response: { resultCode: 200 } }));
  expect(await submitted((request) => submitRemoval({ ...removal, terminationReason }, request))).toMatchObject({
    status: 'accepted',
  });
  const task = JSON.parse(String(post.mock.calls[0]?.[2]?.body));
  expect(task).toMatchObject({ statusReason: { coding: [{ code }] }, executionPeriod: { start: day } });
  expect(post.mock.calls.map(([address]) => address)).toEqual(addresses);
});

test.each([
  ['Other reason', { date: '2027-03-31', terminationReasonDate: '2027-03-31' }, undefined],
  ['Dependant passed away', { dateOfDeath: '2026-12-05', terminationReasonDate: '2026-12-31' }, 'certificate.pdf.pdf'],
] as const)('%s, by e-mail', async (terminationReason, when, fileName) => {
  Object.assign(configuration(), { removeDependantViaEmail: true, removeDependantEmail: 'family@kelo.example' });
  post.mockResolvedValue(reply({ response: 'Email not delivered' }));
  const outcome = await submitted((request) => submitRemoval({ ...removal, terminationReason }, request));
  expect(outcome).toEqual({ status: 'refused', message: 'Email not delivered' });
  const fields = Object(post.mock.calls[0]?.[2]?.body);
  expect(JSON.parse(fields.payload)).toEqual({
    beneficiaryNumber: '02',
    memberNumber: '1',
    terminationReason,
    ...when,
  });
  expect(fields).toMatchObject({ to: 'family@kelo.example', ...(fileName && { fileName }) });
});

test.each([
  ['he has left the list', ['00', '02'], ['00'], 'accepted'],
  ['he is still listed', ['00', '02'], ['00', '02'], 'unknown'],
  ['he was not listed before', ['00'], ['00'], 'unknown'],
  ['the list is empty', ['00', '02'], [], 'unknown'],
])('a removal whose answer is lost: %s', async (_, before, after, status) => {
  await SecureData.clearData();
  notifyMemberChange();
  signedIn();
  const listed = (ids: string[]) => reply({ entry: ids.map((id) => ({ resource: { id, active: true } })) });
  jest.mocked(httpGet).mockResolvedValue(listed(before));
  post.mockImplementation(async () => {
    jest.mocked(httpGet).mockResolvedValue(listed(after));
    throw new CallFailure('timed out');
  });
  const send = submitted((request) => submitRemoval({ ...removal, terminationReason: 'Other reason' }, request));
  expect(await send).toMatchObject({ status });
});

test('sends no last day of cover that is no longer on offer', async () => {
  const late = { ...removal, date: '2026-12-31' as Day, terminationReason: 'Other reason' } as const;
  expect(await submitted((request) => submitRemoval(late, request))).toMatchObject({ status: 'refused' });
  expect(post).not.toHaveBeenCalled();
});

test('sends no second e-mail before she knows that the outcome of the first is unknown', async () => {
  Object.assign(configuration(), { removeDependantViaEmail: true });
  post.mockResolvedValue(reply('', 502));
  const send = () => asked((request) => submitRemoval({ ...removal, terminationReason: 'Other reason' }, request));
  expect(await send().answer).toMatchObject({ status: 'unknown' });
  expect(await send().answer).toMatchObject({ status: 'unknown' });
  expect(post).toHaveBeenCalledTimes(1);
});
