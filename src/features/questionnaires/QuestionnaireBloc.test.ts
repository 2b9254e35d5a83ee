import { waitFor } from '@testing-library/react-native';
import { BeneficiaryDetails } from '../../clients/administrator/membership/BeneficiaryDetails';
import {
  NextStep,
  QuestionnaireDetails,
  type StepDetail,
} from '../../clients/product/questionnaires/QuestionnaireDetails';
import { Config } from '../../core/config/Config';
import { reply } from '../../core/http/__mocks__/reply';
import { CallFailure, httpGet, httpPost } from '../../core/http/http';
import { injected } from '../../core/injected';
import { logData } from '../../core/log/usageLog';
import { User } from '../../core/models/User';
import { notifyMemberChange } from '../../core/session';
import { SecureData } from '../../core/stores/SecureData';
import { Variables } from '../../core/Variables';
import { PickedFile } from '../../forms/blocks/PickedFile';
import { told } from '../../forms/flow/__mocks__/submitted';
import { pendingRequests } from '../../forms/flow/pendingRequests';
import { getCurrentBeneficiaryDetails, MedicalAidBloc } from '../member';
import type { Answer } from './answers';
import { QuestionnaireBloc } from './QuestionnaireBloc';

jest.mock('../member', () => {
  const actual = jest.requireActual('../member');
  return {
    ...actual,
    getCurrentBeneficiaryDetails: jest.fn(actual.getCurrentBeneficiaryDetails),
    findPerson: async () => ({ uniqueId: 'U1' }),
  };
});

jest.mock('../../core/log/usageLog');
jest.mock('../../core/http/http');

const get = jest.mocked(httpGet);
const post = jest.mocked(httpPost);

const step = (stepId: number, more = {}) => ({ stepId, wizardWidget: {}, nextStep: {}, ...more });
const definition = { stepDetails: [step(0), step(4), step(6), step(9)], submitOn: [9], url: 'https://product/answers' };

beforeEach(async () => {
  jest.resetAllMocks();
  notifyMemberChange();
  await SecureData.clearData();
  injected.isDPM = () => false;
  Config.baseApiUrl = 'https://product';
  Variables.config = { scheme: 'TSY', name: 'Kelo' } as Config;
  Variables.primaryUser = new User({
    id: 42,
    memberNumber: '004',
    firstName: 'Naledi',
    gender: 'FEMALE',
    keloToken: 'token',
  });
  jest.mocked(getCurrentBeneficiaryDetails).mockRejectedValue(new CallFailure('not found'));
  MedicalAidBloc.currentBeneficiaryDetails = null;
});

test('never sends answers to a host that the edition does not name', async () => {
  const details = QuestionnaireDetails.fromMap({ ...definition, url: 'https://elsewhere/answers' });
  const sent = await new QuestionnaireBloc('sleep', details).submitData().answer;
  expect(sent.status).toBe('refused');
  expect(post).not.toHaveBeenCalled();
});

describe('a definition', () => {
  test.each([
    ['without steps', { submitOn: [] }],
    ['without the steps that submit', { stepDetails: [] }],
    ['with a text among the ids of these steps', { stepDetails: [], submitOn: ['1'] }],
    ['with a step without a question', { stepDetails: [{ stepId: 0, nextStep: {} }], submitOn: [] }],
    ['with a step without a next step', { stepDetails: [{ stepId: 0, wizardWidget: {} }], submitOn: [] }],
    ['that is not JSON', 'Welcome to the hotel'],
  ])('%s is not opened', async (_, body) => {
    get.mockResolvedValue(reply(body));
    await expect(QuestionnaireBloc.init('sleep')).rejects.toBeInstanceOf(CallFailure);
  });

  test('is requested by scheme and id, and may lack optional fields', async () => {
    get.mockResolvedValue(reply({ ...definition, numberOfSteps: 4 }));
    const bloc = await QuestionnaireBloc.init('a/b');
    expect(get.mock.lastCall?.[0]).toBe('https://product/v2/questionnaires/tsy/a%2Fb');
    expect(bloc?.details).toMatchObject({ title: null, numberOfSteps: null });
    expect(bloc?.getNextStep()).toMatchObject({
      stepId: 0,
      wizardWidget: { options: [] },
      nextStep: { conditions: [] },
    });
  });

  test('rejects with the reason when it does not load', async () => {
    get.mockResolvedValue(reply(definition, 401));
    await expect(QuestionnaireBloc.init('sleep')).rejects.toMatchObject({ outcome: 'signed out' });
  });
});

const bloc = () => new QuestionnaireBloc('sleep', QuestionnaireDetails.fromMap(definition));
const file = new PickedFile('blood.pdf', new TextEncoder().encode('%PDF'));

test.each([
  [
    'Yes',
    [
      { responseValue: 'Yes', stepId: 4 },
      { responseValue: 'Yes', stepId: 6 },
    ],
    4,
  ],
  ['yes', [{ responseValue: 'Yes', stepId: 4 }], 9],
  [
    'Yes',
    [
      { responseValue: 'Yes', stepId: -1 },
      { responseValue: 'Yes', stepId: 6 },
    ],
    9,
  ],
  ['Yes', [{ responseValue: 'Yes' }], 9],
  [
    ['Daily', 'Weekly'],
    [
      { responseValue: 'Daily,Weekly', stepId: 4 },
      { responseValue: '[Daily, Weekly]', stepId: 6 },
    ],
    6,
  ],
  [['Daily'], [{ responseValue: 'Daily', stepId: 4 }], 9],
  [null, [{ responseValue: 'null', stepId: 4 }], 4],
  [file, [{ responseValue: 'blood.pdf', stepId: 4 }], 4],
  ['Yes', [{ responseValue: 'Yes', stepId: 5 }], undefined],
])('answer %j with the conditions %j leads to step %s', (answer, conditions, stepId) => {
  expect(bloc().getNextStep(NextStep.fromMap({ conditions, stepId: 9 }), answer)?.stepId).toBe(stepId);
});

describe('the submitted data', () => {
  const sent = () => JSON.parse((post.mock.lastCall?.[2]?.body as string) ?? '');

  /** Answers one step after another. A lower step number means that the member went back. */
  function answered(...answers: [stepNumber: number, key: string, answer: Answer | null][]) {
    const stepDetails = answers.map(([, responseKey], stepId) => step(stepId, { wizardWidget: { responseKey } }));
    const details = QuestionnaireDetails.fromMap({ ...definition, stepDetails });
    const answering = new QuestionnaireBloc('sleep', details);
    answers.forEach(([stepNumber, , answer], index) => {
      const asked = details.stepDetails[index] as StepDetail;
      answering.addData(asked, answer);
      answering.leave(asked, stepNumber);
    });
    return answering;
  }

  test("holds the answers of the final path, and the member's details", async () => {
    post.mockResolvedValue(reply({ success: true, message: {} }));
    MedicalAidBloc.currentBeneficiaryDetails = BeneficiaryDetails.fromMap({
      address: [
        { type: 'physical', line: ['12 Acacia Road', 'Unit 4'], district: 'Equestria', postalCode: '0184' },
        { type: 'postal', postalCode: '0001' },
      ],
    });
    await answered(
      [1, '10', ['Daily', 'Weekly']],
      [2, 'reason', 'a path that she left'],
      [3, 'more', 'of that path'],
      [2, '2', file],
      [3, 'left empty', null],
    ).submitData().answer;
    const [address, headers, { body } = {}] = post.mock.lastCall ?? [];
    expect([address, headers?.authorization]).toEqual(['https://product/answers', 'token']);
    expect(body).toMatch(/^\{"10":\["Daily","Weekly"\],"2":\{"path":null,"name":"blood.pdf","base64":"JVBERg=="\},"/);
    expect(sent()).toMatchObject({
      uniquePersonId: 'U1',
      firstName: 'Naledi',
      gender: 'Female',
      medicalAid: 'Kelo',
      medicalAidSchemeCode: 'TSY',
      streetAddress: '12 Acacia Road, Unit 4',
      suburb: 'Equestria',
      postalCode: '0001',
      uid: 42,
    });
    for (const key of ['reason', 'more', 'left empty', 'password', 'keloToken']) expect(sent()).not.toHaveProperty(key);
  });

  test("the scheme's data replaces an answer under the same key, unless it is empty", async () => {
    post.mockResolvedValue(reply('', 500));
    const answering = answered([1, 'gender', 'Other'], [2, 'postalCode', '0184'], [3, 'title', 'Dr']);
    await told(answering.submitData());
    const { id } = sent();
    await answering.submitData().answer;
    // While it is unknown who of the family she is, she isn't taken for the principal member.
    const known = { gender: 'Female', postalCode: '0184', title: 'Dr', dependantCode: null };
    expect(sent()).toMatchObject({ ...known, id: expect.stringMatching(/^42_/) });
    expect(sent().id).not.toBe(id);
  });
});

test.each([
  ['a reply', reply({ success: true, subtitle: 'Thanks', message: { data: 'Saved' } }), 'accepted', 'Saved'],
  ['a refusal', reply({ success: true, message: {} }, 500), 'refused', 'Please try again later or contact support'],
  ['words alone', reply('OK'), 'accepted', 'Thank you for your submission'],
  ['another kind of JSON', reply({ saved: 1 }), 'unknown', ''],
])('reads %s after submitting', async (_, outcome, status, words) => {
  post.mockResolvedValue(outcome);
  expect(await bloc().submitData().answer).toMatchObject({
    status,
    ...(words && { data: expect.stringContaining(words) }),
  });
});

test('tells her on the next home of answers that were on their way when the app was closed', async () => {
  post.mockReturnValue(new Promise(() => {}));
  bloc().submitData();
  await waitFor(() => expect(post).toHaveBeenCalled());
  notifyMemberChange();
  const [request] = await pendingRequests.untold();
  expect(request?.words).toContain('We cannot say yet what became of your questionnaire "sleep"');
});

test("never sends a member's answers after another one has signed in", async () => {
  void bloc().submitData().answer;
  notifyMemberChange();
  Variables.primaryUser = new User({ id: 43 });
  await new Promise(setImmediate);
  expect(post).not.toHaveBeenCalled();
});

test("does not wait long for the member's record", async () => {
  jest.useFakeTimers();
  jest.mocked(getCurrentBeneficiaryDetails).mockReturnValue(new Promise(() => {}));
  void bloc().submitData().answer;
  await jest.advanceTimersByTimeAsync(5000);
  expect(post).toHaveBeenCalled();
  jest.useRealTimers();
});

test.each([
  ['Good', 'Good'],
  [file, { path: null, name: 'blood.pdf', base64: 'JVBERg==' }],
])('logs each answered step', (answer, value) => {
  const [asked] = QuestionnaireDetails.fromMap({
    ...definition,
    stepDetails: [step(4, { title: 'Your mood', wizardWidget: { responseKey: 'mood' } })],
  }).stepDetails;
  if (asked) bloc().logResponse(asked, answer);
  expect(logData).toHaveBeenCalledWith(
    'questionnaire',
    { text: 'Your mood', key: 'mood', value, section: 'questions', responseId: 4, questionnaire: 'sleep' },
    { version: 1 },
  );
});
