import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import appConfig from '../../../../config/editions/kelo/appconfig.json';
import { BeneficiaryDetails } from '../../../clients/administrator/membership/BeneficiaryDetails';
import { Coverage } from '../../../clients/administrator/membership/Coverage';
import { getSpecialties } from '../../../clients/legacy/specialties';
import { getDoctorsBySpecialty, saveRating } from '../../../clients/virtual-care/bookings';
import { Provider } from '../../../clients/virtual-care/bookings/Provider';
import { Config } from '../../../core/config/Config';
import { CallFailure } from '../../../core/http/http';
import * as journey from '../../../core/log/usageLog';
import { Specialty } from '../../../core/models/Specialty';
import { User } from '../../../core/models/User';
import { Nav } from '../../../core/Nav';
import { identity, notifyMemberChange } from '../../../core/session';
import { stringToBase64 } from '../../../core/utils';
import { Variables } from '../../../core/Variables';
import { AlertPage } from '../../../kit/prompts/AlertPage';
import { untilUserIdle } from '../../../kit/untilUserIdle';
import { Task } from '../../../kit/useTask';
import { ConsentGate } from '../../consents/views';
import { UserSelectorWidget } from '../../family/views';
import { getCoverage, getCurrentBeneficiaryDetails, MedicalAidBloc } from '../../member';
import { sendRating } from '../sendRating';
import { ProviderSelectorWidget } from './ProviderSelectorWidget';
import { queueEntry } from './queueEntry';
import { VirtualCareCallWidget } from './VirtualCareCallWidget';
import { VirtualCareDoctorsWidget } from './VirtualCareDoctorsWidget';

jest.mock('../../member', () => {
  const actual = jest.requireActual('../../member');
  const { getCoverage, getCurrentBeneficiaryDetails } = actual;
  return {
    ...actual,
    getCoverage: jest.fn(getCoverage),
    getCurrentBeneficiaryDetails: jest.fn(getCurrentBeneficiaryDetails),
  };
});

jest.mock('../../../clients/legacy/specialties');
jest.mock('../../../clients/virtual-care/bookings');

const logData = jest.spyOn(journey, 'logData').mockResolvedValue();

const person = (code: string, prefix: string) =>
  BeneficiaryDetails.fromMap({
    identifier: [{ type: { text: 'BeneficiaryNumber' }, value: code }],
    name: [{ prefix: [prefix] }],
  });

beforeEach(() => {
  notifyMemberChange();
  Variables.config = Config.fromMap(appConfig);
  Variables.locationEstimate = null;
  Variables.primaryUser = new User({
    id: 42,
    firstName: 'Naledi',
    idNumber: '8804120000000',
    password: 'Protea',
    keloToken: 'token',
    memberNumber: '12345',
  });
  identity.dependantCode = '00';
  MedicalAidBloc.currentBeneficiaryDetails = person('00', 'Mrs');
  MedicalAidBloc.beneficiaryDetails = new Map([['02', person('02', 'Miss')]]);
  MedicalAidBloc.coverage = Coverage.fromMap({
    entry: ['00', '02'].map((id) => ({ resource: { id, grouping: { plan: 'GOLD' } } })),
  });
});

const amo = {
  firstName: 'Amo',
  lastName: 'Mokwena',
  idNumber: '18',
  emailAddress: 'amo@example.org',
  mobileNumber: '0820000000',
  dob: '2018-06-21',
  gender: 'Male',
};
const holder = { firstName: 'Naledi', depCode: '00', planCode: 'GOLD', title: 'Mrs' };

test.each([
  ['12345/02', { memberNumber: '12345', depCode: '02', planCode: 'GOLD', title: 'Miss' }, '1234502'],
  ['12345', { memberNumber: '12345', depCode: '00', planCode: 'GOLD', title: 'Mrs' }, '1234500'],
])('joins the queue with the plan of the patient %s', async (memberNumber, known, id) => {
  const entry = await queueEntry(User.fromMap({ ...amo, id: 7, memberNumber }), '0145678');
  expect(entry).toMatchObject({ ...amo, ...known, keloId: 7, practiceNumber: '0145678', initials: 'AM' });
  expect(entry).toMatchObject({ scheme: Variables.config?.scheme, countryCode: 'ZAF' });
  expect(entry.accountHolder).toMatchObject({ ...holder, id });
  expect(MedicalAidBloc.currentCoverage?.resource?.id).toBe('00');
});

test("a friend joins the queue without the member's plan", async () => {
  const entry = await queueEntry(new User(amo), '0145678');
  for (const key of ['memberNumber', 'depCode', 'planCode', 'title']) expect(entry).not.toHaveProperty(key);
  expect(entry).toMatchObject({ username: 'amo@example.org', accountHolder: { id: '1234500' } });
  Variables.primaryUser = new User({ id: 43 });
  expect((await queueEntry(new User(amo), '0145678')).accountHolder).not.toHaveProperty('id');
});

test('joins the queue even if the cover cannot be loaded', async () => {
  jest.mocked(getCoverage).mockRejectedValueOnce(new CallFailure('timed out'));
  const entry = await queueEntry(User.fromMap({ ...amo, memberNumber: '12345/02' }), '0145678');
  expect(entry).toMatchObject({ depCode: '02', practiceNumber: '0145678' });
  expect(entry).not.toHaveProperty('planCode');
});

test.each([
  ['12345/02', '02'],
  ['12345', '00'],
])('the patient %s joins the queue within seconds while the administrator is silent', async (memberNumber, depCode) => {
  jest.useFakeTimers();
  for (const ask of [getCoverage, getCurrentBeneficiaryDetails])
    jest.mocked<() => Promise<unknown>>(ask).mockReturnValueOnce(new Promise(() => {}));
  const entering = queueEntry(User.fromMap({ ...amo, memberNumber }), '0145678');
  await jest.advanceTimersByTimeAsync(5_000);
  jest.useRealTimers();
  expect(await entering).toMatchObject({ depCode, accountHolder: { id: `12345${depCode}`, depCode: '00' } });
});

test('sends no password or token, and logs no identity number', async () => {
  const entry = await queueEntry(new User(amo), '0145678');
  expect(JSON.stringify(entry)).not.toMatch(/Protea|token/);
  expect(entry).toMatchObject({ idNumber: '18', accountHolder: { idNumber: '8804120000000' } });
  expect(logData).toHaveBeenCalledWith('/start-virtual-care', expect.objectContaining({ firstName: 'Amo' }));
  expect(JSON.stringify(logData.mock.lastCall)).not.toMatch(/idNumber/);
});

test('skips the choice when there is only one speciality', async () => {
  const only = new Specialty({ name: 'Doctor', code: '014' });
  jest.mocked(getSpecialties).mockResolvedValue([only]);
  const callback = jest.fn();
  await render(<ProviderSelectorWidget callback={callback} />);
  expect(callback.mock.calls).toEqual([[only]]);
});

test('who leaves before she is in the queue never gets into it', async () => {
  const { promise: details, resolve: answer } = Promise.withResolvers<BeneficiaryDetails>();
  jest.mocked(getCurrentBeneficiaryDetails).mockReturnValueOnce(details);
  const push = jest.spyOn(Nav, 'push').mockResolvedValue(null as never);
  const asked = jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response());
  void VirtualCareCallWidget.start('0145678', new User(amo));
  await waitFor(() => expect(push).toHaveBeenCalled());
  const { unmount } = await render(push.mock.lastCall?.[1] as ReactElement);
  await unmount();
  answer(person('00', 'Mrs'));
  await new Promise(setImmediate);
  expect(asked).not.toHaveBeenCalled();
});

test.each([
  ['nothing asked', ['virtual-care']],
  ['answered', []],
  ['left', []],
] as const)('with consents "%s" the tap on a doctor opens %j', async (consents, pages) => {
  jest.spyOn(ConsentGate, 'askFirst').mockResolvedValueOnce(consents);
  const push = jest
    .spyOn(Nav, 'push')
    .mockReset()
    .mockResolvedValue(null as never);
  await VirtualCareCallWidget.start('0145678', new User(amo));
  expect(push.mock.calls.map(([name]) => name)).toEqual(pages);
});

test("the doctor learns a child's birthday that the member has just added", async () => {
  const doctor = new Provider({ name: 'Dr Dube', practiceNumber: '0145678', vcReady: true });
  jest.mocked(getDoctorsBySpecialty).mockResolvedValue([doctor]);
  jest.spyOn(UserSelectorWidget, 'getUser').mockResolvedValue(new User({ ...amo, dob: null }));
  jest.spyOn(AlertPage, 'show').mockResolvedValue(0);
  jest
    .spyOn(Nav, 'push')
    .mockReset()
    .mockResolvedValue(new User({ dob: amo.dob }) as never);
  const start = jest.spyOn(VirtualCareCallWidget, 'start').mockResolvedValueOnce(null);
  await render(<VirtualCareDoctorsWidget specialty={new Specialty({ code: '014' })} />);
  await fireEvent.press(await screen.findByRole('button', { name: /^Dr Dube/ }));
  await waitFor(() => expect(start).toHaveBeenCalledWith('0145678', expect.objectContaining(amo)));
  start.mockRestore();
});

test('no page opens by itself during a call', async () => {
  const call = { queue: new Task(), joining: new Promise<null>(() => {}), callStarted: () => {} };
  const { unmount } = await render(<VirtualCareCallWidget {...call} />);
  const open = jest.fn();
  void untilUserIdle().then(open);
  await new Promise(setImmediate);
  expect(open).not.toHaveBeenCalled();
  await unmount();
  await waitFor(() => expect(open).toHaveBeenCalled());
});

const said = (...answers: [key: string, value: string][]) =>
  stringToBase64(JSON.stringify(answers.map(([key, value]) => ({ key, value }))));

test.each([
  [
    said(['result', 'Great'], ['rating', '5 stars'], ['anyComment', 'Thanks']),
    { comment: 'Great/Thanks', rating: '5' },
  ],
  [said(['result', 'Great'], ['rating', '4']), { comment: 'Great', rating: '4' }],
])('sends the rating of a call', async (data, rating) => {
  jest.mocked(saveRating).mockResolvedValue();
  expect(await sendRating(data, { ratingReferenceId: 'VC1', ratingType: 'virtualCare' })).toMatchObject({
    status: 'accepted',
  });
  expect(saveRating).toHaveBeenLastCalledWith({ ...rating, ratingReferenceId: 'VC1', ratingType: 'virtualCare' });
});

test.each([
  ['there is no rating', said(['age', '70']), null],
  ['the rating is incomplete', said(['rating', '5']), { status: 'refused' }],
  ['the data is unreadable', 'W', { status: 'refused' }],
])('sends no rating when %s', async (_, data, outcome) => {
  jest.mocked(saveRating).mockClear();
  const sent = await sendRating(data, { ratingReferenceId: 'VC1', ratingType: 'virtualCare' });
  if (outcome) expect(sent).toMatchObject(outcome);
  else expect(sent).toBeNull();
  expect(saveRating).not.toHaveBeenCalled();
});
