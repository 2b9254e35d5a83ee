import appConfig from '../../../config/editions/kelo/appconfig.json';
import { Zazazuz } from '../../clients/virtual-care/Zazazuz';
import { Config } from '../../core/config/Config';
import { reply } from '../../core/http/__mocks__/reply';
import { httpPost } from '../../core/http/http';
import { logData } from '../../core/log/usageLog';
import { User } from '../../core/models/User';
import { environment } from '../../core/platform/environment';
import { stringToBase64 } from '../../core/utils';
import { Variables } from '../../core/Variables';
import { told } from '../../forms/flow/__mocks__/submitted';
import { submit } from '../../forms/flow/submit';
import { botQuestionnaire, botQuestionnaireAddress, botQuestionnaireName, reportBotResponse } from './botQuestionnaire';

jest.mock('../../core/log/usageLog');
jest.mock('../../core/http/http', () => ({ ...jest.requireActual('../../core/http/http'), httpPost: jest.fn() }));

const post = jest.mocked(httpPost);
const packed = (answers: unknown) => stringToBase64(JSON.stringify(answers));

beforeEach(() => {
  jest.clearAllMocks();
  Object.assign(environment, { baseUrl: 'https://product.example', botUrl: 'https://bots.example/bot/' });
  Zazazuz.init = async () => 'partner-1';
  Variables.config = Object.assign(Config.fromMap(appConfig), { scheme: 'TSY', baseUrl: 'https://questions' });
  Variables.primaryUser = new User({ id: 42, uniquePersonId: 'U1', keloToken: 'token' });
});

test.each([
  ['https://bots.example/bot/sleep?lang=en', 'sleep'],
  ['https://bots.example/bot/health/back', 'health/back'],
  ['https://bots.example/bot/', null],
  ['https://elsewhere.example/?https://bots.example/bot/sleep', null],
  [undefined, null],
])('the address %s names the questionnaire %s', (url, name) => {
  expect(botQuestionnaireName(url)).toBe(name);
});

test.each([
  ['https://bots/sleep', undefined, 'https://bots/sleep?id=42&suburb=Bo-Kaap+%26+City'],
  ['https://bots/sleep?a=1', 'h1{}', 'https://bots/sleep?a=1&id=42&suburb=Bo-Kaap+%26+City&css=h1{}'],
])("adds the member's details to the address %s", (url, css, address) => {
  expect(botQuestionnaireAddress(url, { id: 42, city: null, suburb: 'Bo-Kaap & City' }, css)).toBe(address);
});

describe('saving the answers of a bot', () => {
  const payload = packed([{ key: 'smoker', value: 'No' }]);
  const save = async (name: string, payload: string) =>
    (await told(submit(botQuestionnaire, { name, title: '', payload, member: {} }))).status;

  test('sends them under the name of the questionnaire', async () => {
    post.mockResolvedValue(reply({ success: true, results: [] }));
    expect(await save('health/back pain', payload)).toBe('accepted');
    const [address, headers, { body } = {}] = post.mock.lastCall ?? [];
    expect(address).toBe('https://questions/questionnaires/health/back%20pain/response/tsy');
    expect(headers?.authorization).toBe('token');
    const data = { smoker: 'No', uniquePersonId: 'U1' };
    expect(JSON.parse(String(body))).toEqual({ name: 'health/back pain', data, token: 'partner-1' });
  });

  test.each([
    ['a refusal', payload, reply({ success: true, results: [] }, 500), 'refused'],
    ['an expired session', payload, reply({}, 401), 'signed out'],
    ['unreadable answers', '!', reply({ success: true, results: [] }), 'refused'],
    ['a reply without results', payload, reply({ success: true }), 'unknown'],
  ])('never reports success after %s', async (_, collected, answer, expected) => {
    post.mockResolvedValue(answer);
    expect(await save('sleep', collected)).toBe(expected);
  });
});

test.each([
  ['the latest of several', packed([{ key: 'a' }, { key: 'b', value: 'Zoë' }]), { key: 'b', value: 'Zoë' }],
  ['one byte for each letter', btoa('[{"value":"Zoë"}]'), { value: 'Zoë' }],
  ['no list', packed({ key: 'a' }), null],
  ['nothing readable', '!', null],
])('logs an answer while the bot asks: %s', (_, payload, reported) => {
  reportBotResponse('sleep', payload);
  const records = reported ? [['questionnaire', { ...reported, questionnaire: 'sleep' }, { version: 1 }]] : [];
  expect(jest.mocked(logData).mock.calls).toEqual(records);
});
