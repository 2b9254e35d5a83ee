import { act, fireEvent, render, screen } from '@testing-library/react-native';
import edition from '../../../config/editions/kelo/appconfig.json';
import { signedIn } from '../../clients/administrator/__mocks__/signedIn';
import { BeneficiaryDetails } from '../../clients/administrator/membership/BeneficiaryDetails';
import { Config } from '../../core/config/Config';
import type { Day } from '../../core/days';
import { reply } from '../../core/http/__mocks__/reply';
import { CallFailure, type HttpReply, httpGet, httpPost } from '../../core/http/http';
import { injected } from '../../core/injected';
import type { DependantCode } from '../../core/memberNumber';
import { Nav } from '../../core/Nav';
import { identity, notifyMemberChange } from '../../core/session';
import { SecureData } from '../../core/stores/SecureData';
import { Variables } from '../../core/Variables';
import { OpenFlow } from '../../forms/flow/Flow';
import { pendingRequests } from '../../forms/flow/pendingRequests';
import { MedicalAidBloc } from '../member';
import { TravelInsuranceBloc, TravelInsurancePage } from './TravelInsurancePage';
import { getDependants, type Trip } from './travelInsurance';

jest.mock('../../core/http/http');
const post = jest.mocked(httpPost);

/** Two family members with the same name. */
const family = (birthDate: string | null) =>
  ['00', '01'].map((number) => ({
    BeneficiaryNumber: number,
    birthDate: number === '01' ? birthDate : '1988-04-12',
    contacts: {},
    address: {},
    name: { official: { prefix: 'Ms', given: 'Naledi', family: 'Mokwena' } },
  }));

/** The body of a request, if it was sent. */
const sent = (step: 'init' | 'confirm') => {
  const call = post.mock.calls.find(([address]) => String(address).endsWith(step));
  return call && JSON.parse(String(call[2]?.body));
};

async function begin(beneficiaryNumber: DependantCode, birthDate: string | null): Promise<OpenFlow<Trip>> {
  notifyMemberChange();
  await SecureData.clearData();
  signedIn();
  Variables.config = Config.fromMap(edition);
  Config.baseApiUrl = 'https://product';
  injected.isDPM = () => false;
  identity.dependantCode = beneficiaryNumber;
  MedicalAidBloc.currentBeneficiaryDetails = new BeneficiaryDetails();
  const answer = { beneficiaries: family(birthDate), reference: 'T1', policyId: 'P1', ActualPolicyNo: 'TP1' };
  post.mockReset().mockResolvedValue(reply(answer));
  jest.mocked(httpGet).mockResolvedValue(reply({ identifier: [] }));
  return new OpenFlow(TravelInsuranceBloc, {
    isPrincipal: beneficiaryNumber === '00',
    departureDate: '2027-01-20' as Day,
    returnDate: '2027-01-25' as Day,
    travelReason: 'Business',
  });
}

beforeEach(() => {
  jest.useFakeTimers({ now: new Date(2027, 0, 9, 23, 30), doNotFake: ['setImmediate', 'queueMicrotask', 'nextTick'] });
});
afterEach(() => jest.useRealTimers());

const outcomeOf = (objection: string | null) =>
  objection ? { status: 'refused', message: expect.stringContaining(objection) } : { status: 'accepted' };

const ages = [
  ['the last day of being 70', '1956-01-10', 'Business', null],
  ['the 71st birthday', '1956-01-09', 'Business', 'must be younger than 71'],
  ['holidays at 71', '1956-01-09', 'Leisure', null],
  ['no birth date', null, 'Leisure', "We don't have the date of birth of Naledi"],
] as const;

test.each(ages)('%s', async (_, birthDate, travelReason, objection) => {
  const trip = await begin('00', birthDate);
  trip.keep({ travelReason });
  await render(trip.page('travel-insurance-select-dependants'));
  await fireEvent.press(await screen.findByText('Naledi Mokwena (01)'));
  expect(await trip.send().answer).toMatchObject(outcomeOf(objection));
  await act(() => jest.advanceTimersByTimeAsync(1_000));
  jest.spyOn(Nav, 'push').mockResolvedValue(null);
  await fireEvent.press(screen.getByRole('button', { name: 'Next step' }));
  expect(trip.answers.latest.selectedDependants).toHaveLength(objection ? 0 : 1);
  if (objection) return expect(sent('init')).toBeUndefined();
  expect(sent('init')).toMatchObject({
    tripType: 'W2',
    dateFrom: '2027-01-20',
    dateTo: '2027-01-25',
    purposeOfTravel: travelReason === 'Business' ? 'B' : 'L',
    travellers: [{ dateOfBirth: birthDate }],
  });
  const travellers = [{ title: 'Ms', firstName: 'Naledi', lastName: 'Mokwena' }];
  expect(sent('confirm')).toMatchObject({ referenceNumber: 'T1', travellers });
});

test.each([
  [
    'no quote, but a reason',
    [reply({ Response: 'Not to the moon' })],
    { status: 'refused', message: 'Not to the moon' },
  ],
  ['status 400', [reply({ error: 'For 90 days at most' }, 400)], { status: 'refused', message: 'For 90 days at most' }],
  [
    'no policy, but a reason',
    [reply({ reference: 'T1' }), reply({ ReturnMessage: 'No cover' })],
    { status: 'refused', message: 'No cover' },
  ],
  ['no reason', [reply({ reference: 'T1' }), reply({ ReturnMessage: 'OK' })], { status: 'unknown' }],
  ['no policy number', [reply({ reference: 'T1' }), reply({ policyId: 'P1' })], { status: 'unknown' }],
  ['no policy id', [reply({ reference: 'T1' }), reply({ ActualPolicyNo: 'TP1' })], { status: 'unknown' }],
])('stops after this reply of the insurer: %s', async (_, answers, outcome) => {
  const trip = await begin('00', '1990-01-01');
  trip.keep({ selectedDependants: await getDependants() });
  post.mockReset();
  for (const answer of answers) post.mockResolvedValueOnce(answer);
  expect(await trip.send().answer).toMatchObject(outcome);
  expect(post).toHaveBeenCalledTimes(answers.length);
});

test.each([
  ['was used', () => reply({ ReturnMessage: 'This quote was used' })],
  ['is refused with a status', () => reply({ error: 'Unknown quote' }, 404)],
])(
  'after a lost reply the same quote is confirmed again; once it %s, only the member can decide on a new one',
  async (_, no) => {
    const trip = await begin('00', '1990-01-01');
    const answers = { ...trip.answers.latest, selectedDependants: await getDependants() };
    const confirmed: string[] = [];
    const replies = [
      () => Promise.reject(new CallFailure('timed out')),
      () => Promise.reject(new CallFailure('timed out')),
      async () => reply({}, 401),
      async () => no(),
      async () => reply({ policyId: 'P1', ActualPolicyNo: 'TP1' }),
    ];
    post.mockImplementation(async (address, _, request) => {
      if (String(address).includes('init')) return reply({ reference: `T${confirmed.length}` });
      confirmed.push(JSON.parse(String(request?.body)).referenceNumber);
      return (replies[confirmed.length - 1] as () => Promise<HttpReply>)();
    });
    const outcomes = [];
    for (const _ of replies) {
      const request = new OpenFlow(TravelInsuranceBloc, answers).send();
      outcomes.push(await request.answer);
      await request.told();
    }
    expect(outcomes).toMatchObject([
      { status: 'unknown' },
      { status: 'unknown' },
      { status: 'signed out' },
      { status: 'held back', message: expect.stringContaining('may be insured already') },
      { status: 'accepted' },
    ]);
    expect(confirmed).toEqual(['T0', 'T0', 'T0', 'T0', 'T4']);
  },
);

test('offers no cover to somebody who has left the membership', async () => {
  await begin('00', null);
  const beneficiaries = [true, false, null].map((active, index) => ({ ...family(null)[index % 2], active }));
  post.mockResolvedValue(reply({ beneficiaries }));
  expect((await getDependants()).map(({ active }) => active)).toEqual([true, null]);
});

test('asks nothing before the member is identified', async () => {
  await begin('00', null);
  const known = Promise.withResolvers<HttpReply>();
  identity.dependantCode = null;
  Object.assign(Variables.primaryUser ?? {}, { idNumber: '8' });
  post.mockReturnValue(known.promise);
  await render(<TravelInsurancePage />);
  expect(screen.queryByRole('switch')).toBeNull();
  known.resolve(reply({ beneficiaries: [{ ...family(null)[0], IDNumber: '8' }] }));
  await fireEvent(await screen.findByRole('switch'), 'press');
  expect(screen.getByRole('button', { name: 'Next step' })).toBeEnabled();
});

test.each(ages)('a dependant insures herself: %s', async (_, birthDate, travelReason, objection) => {
  const trip = await begin('01', birthDate);
  trip.keep({ travelReason });
  expect(await trip.send().answer).toMatchObject(outcomeOf(objection));
  expect(sent('init') === undefined).toBe(objection !== null);
});

test('insures nobody when the dependant is missing in the list of the family', async () => {
  const trip = await begin('02', null);
  expect(await trip.send().answer).toEqual({ status: 'refused', message: null });
  expect(sent('init')).toBeUndefined();
});

test('tells on the next home that a trip was not insured if the app was closed before there was a quote', async () => {
  const trip = await begin('00', '1990-01-01');
  trip.keep({ selectedDependants: await getDependants() });
  post.mockReset().mockReturnValue(new Promise(() => {}));
  trip.send();
  await act(() => jest.advanceTimersByTimeAsync(0));
  expect(post).toHaveBeenCalledTimes(1);
  notifyMemberChange();
  expect((await pendingRequests.untold()).map(({ words }) => words)).toEqual([
    'Your travel insurance has not been sent.',
  ]);
});
