import type { ReactElement } from 'react';
import appConfig from '../../../config/editions/kelo/appconfig.json';
import { KeloAuthIntegrations } from '../../clients/questionnaires/KeloAuthIntegrations';
import { KeloQuestionnaire } from '../../clients/questionnaires/KeloQuestionnaire';
import { SubmitAnswersResponse } from '../../clients/questionnaires/SubmitAnswersResponse';
import { Config } from '../../core/config/Config';
import { injected } from '../../core/injected';
import { User } from '../../core/models/User';
import { Nav } from '../../core/Nav';
import { environment } from '../../core/platform/environment';
import { notifyMemberChange } from '../../core/session';
import { Variables } from '../../core/Variables';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { WebViewPage } from '../../kit/web/WebViewPage';
import { HealthStoryBloc } from '../health-story';
import { saveBotAnswers } from './botQuestionnaire';
import { questionnaireStories } from './stories';

jest.mock('./memberFields', () => ({ memberFields: async () => ({}) }));
jest.mock('./botQuestionnaire', () => ({ ...jest.requireActual('./botQuestionnaire'), saveBotAnswers: jest.fn() }));

const save = jest.mocked(saveBotAnswers);
const alert = jest.spyOn(AlertPage, 'show').mockResolvedValue(0);
const stories = () => questionnaireStories({ dateRange: null, types: [] });

/** Opens the first questionnaire and answers all of it. */
async function answer(): Promise<void> {
  const [story] = await stories();
  await story?.callback?.(new HealthStoryBloc());
}

beforeEach(() => {
  jest.clearAllMocks();
  Object.assign(environment, { baseUrl: 'https://product.example', botUrl: 'https://bots.example/bot/' });
  Variables.config = Config.fromMap(appConfig);
  const sleep = KeloQuestionnaire.fromMap({ id: 1, url: 'https://bots.example/bot/sleep' });
  jest.spyOn(KeloAuthIntegrations, 'getQuestionnaires').mockResolvedValue([sleep]);
  jest.spyOn(WebViewPage, 'nav').mockReturnValue();
  jest.spyOn(Nav, 'push').mockImplementation(async (_, page) => {
    (page as ReactElement<{ onEnd?: (answers: string) => void }>).props.onEnd?.('all answers');
    return null;
  });
});

test('offers a retry after a lost reply, and hides a saved questionnaire until the next member signs in', async () => {
  const saved = SubmitAnswersResponse.fromMap({ success: true, results: [] });
  save.mockResolvedValueOnce('unknown').mockResolvedValueOnce(saved);
  alert.mockResolvedValueOnce(1);
  await answer();
  expect(alert.mock.calls.map(([title]) => title)).toEqual(['We cannot say yet whether your answers have arrived']);
  expect(await stories()).toEqual([]);
  notifyMemberChange();
  expect(await stories()).toHaveLength(1);
});

test('asks for the sign-in once the session has expired, and then sends the answers again', async () => {
  const signIn = jest.fn(async () => {});
  injected.signInAgain = signIn;
  const saved = SubmitAnswersResponse.fromMap({ success: true, results: [] });
  save.mockResolvedValueOnce('signed out').mockResolvedValueOnce(saved);
  await answer();
  expect(signIn).toHaveBeenCalledTimes(1);
  expect(save).toHaveBeenCalledTimes(2);
});

test('never shows a failed save to the next member', async () => {
  save.mockImplementationOnce(async () => {
    notifyMemberChange();
    return 'refused';
  });
  Variables.primaryUser = new User({ id: 42 });
  void answer();
  await new Promise(setImmediate);
  expect(alert).not.toHaveBeenCalled();
});
