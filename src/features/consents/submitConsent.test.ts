import { signedIn } from '../../clients/administrator/__mocks__/signedIn';
import { getUserConsents, revokeVeltConsent, saveConsent } from '../../clients/administrator/consents';
import { VeltUserConsent } from '../../clients/administrator/consents/VeltUserConsent';
import { Constants } from '../../core/Constants';
import { CallFailure } from '../../core/http/http';
import { accepted, type Result } from '../../core/models/Result';
import { identity, notifyMemberChange } from '../../core/session';
import { SecureData } from '../../core/stores/SecureData';
import { RequestKind } from '../../forms/flow/RequestKind';
import { submit } from '../../forms/flow/submit';
import { consent, hasOpenRefusal, repeatRefusals, submitConsent } from './submitConsent';

jest.mock('../../clients/administrator/consents');

const lost: Result = { status: 'unknown', message: null };
const revoke = jest.mocked(revokeVeltConsent);

/** What the administrator's record says of her. The others in her family were never asked. */
const record = (status: string) =>
  jest
    .mocked(getUserConsents)
    .mockImplementation(async (number) =>
      VeltUserConsent.fromMap({ entry: number === '01' ? [{ resource: { policyRule: 'NEWS', status } }] : [] }),
    );

/** She answers, and reads what became of it. */
async function say(isGranted: boolean, result: Result, arrive = () => {}): Promise<Result> {
  const answer: Parameters<typeof submitConsent>[1] = {
    what: 'answer',
    policy: 'NEWS',
    beneficiaryNumber: '01',
    isGranted,
    call: async () => {
      arrive();
      return result;
    },
  };
  const kind = new RequestKind(
    'consent',
    (_: object, own) => submitConsent(own, answer),
    () => 'NEWS',
  );
  const request = submit(kind, { isGranted });
  await request.answer.then(() => request.told());
  return request.answer;
}

beforeEach(async () => {
  notifyMemberChange();
  await SecureData.clearData();
  signedIn();
  identity.dependantCode = '01';
  record('rejected');
  revoke.mockReset().mockResolvedValue(accepted);
});
afterEach(() => jest.restoreAllMocks());

const nothing = () => {};
test.each<[string, Result, () => unknown, number]>([
  ['goes out again, once, when a lost "Yes" arrives after it', lost, nothing, 1],
  ['stays alone when no "Yes" was lost', accepted, nothing, 0],
  ['counts no longer after another "Yes"', lost, () => say(true, accepted), 0],
  [
    'counts no longer two days later',
    lost,
    () => jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 2 * Constants.day),
    0,
  ],
])('a "No" %s', async (_, yes, meanwhile, times) => {
  await say(true, yes);
  expect(await say(false, accepted)).toEqual(accepted);
  await repeatRefusals();
  expect(revoke).not.toHaveBeenCalled();
  await meanwhile();
  record('active');
  await repeatRefusals();
  await repeatRefusals();
  expect(revoke.mock.calls).toEqual(Array(times).fill(['01', 'NEWS']));
});

test.each([
  ['waits for her record', true],
  ['is on its way', false],
])('a "No" goes out while a "Yes" %s, and again when that arrives after it', async (_, waits) => {
  const save = jest.mocked(saveConsent).mockReset().mockResolvedValue(accepted);
  const answer = (isGranted: boolean) =>
    submit(consent, { what: 'answer', policy: 'NEWS', isGranted, isWithdrawn: false, given: [] });
  const { promise: late, resolve: arrive } = Promise.withResolvers<void>();
  if (waits) jest.mocked(getUserConsents).mockReturnValueOnce(late.then(() => new VeltUserConsent({ entry: [] })));
  else save.mockReturnValueOnce(late.then(() => accepted));
  const yes = answer(true);
  await new Promise(setImmediate);
  expect(await answer(false).answer).toEqual(accepted);
  record('active');
  arrive();
  await yes.answer;
  expect(await hasOpenRefusal('NEWS')).toBe(true);
  await repeatRefusals();
  expect(revoke).toHaveBeenCalledTimes(1);
});

test('a lost "Yes" counts as saved once her own record shows it', async () => {
  expect(await say(true, lost, () => record('active'))).toMatchObject({ status: 'accepted' });
});

test('a lost "No" is not taken for saved because nothing was ever asked', async () => {
  jest.mocked(getUserConsents).mockResolvedValue(new VeltUserConsent({ entry: [] }));
  expect(await say(false, lost)).toMatchObject({ status: 'unknown' });
});

test('a "No" that could not go out again is kept for the next home', async () => {
  await say(true, lost);
  await say(false, accepted);
  record('active');
  revoke.mockRejectedValueOnce(new CallFailure('no connection'));
  await repeatRefusals();
  expect(await hasOpenRefusal('NEWS')).toBe(true);
  await repeatRefusals();
  await repeatRefusals();
  expect(revoke).toHaveBeenCalledTimes(2);
});

test.each([
  [['lost No'], true],
  [['lost Yes', 'No'], true],
  [['No'], false],
  [['lost No', 'Yes'], false],
])('after %j the record may still lack a refusal: %s', async (answers, isOpen) => {
  for (const answer of answers) {
    const isGranted = answer.endsWith('Yes');
    record(isGranted ? 'rejected' : 'active');
    await say(isGranted, answer.startsWith('lost') ? lost : accepted);
  }
  expect(await hasOpenRefusal('NEWS')).toBe(isOpen);
});
