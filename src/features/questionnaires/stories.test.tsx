import type { ReactElement } from 'react';
import appConfig from '../../../config/editions/kelo/appconfig.json';
import { KeloAuthIntegrations } from '../../clients/questionnaires/KeloAuthIntegrations';
import { KeloQuestionnaire } from '../../clients/questionnaires/KeloQuestionnaire';
import { SubmitAnswersResponse } from '../../clients/questionnaires/SubmitAnswersResponse';
import { Zazazuz } from '../../clients/virtual-care/Zazazuz';
import { Config } from '../../core/config/Config';
import { Nav } from '../../core/Nav';
import { environment } from '../../core/platform/environment';
import { notifyMemberChange } from '../../core/session';
import { stringToBase64 } from '../../core/utils';
import { Variables } from '../../core/Variables';
import type { Submission } from '../../forms/flow/Submission';
import { WebViewPage } from '../../kit/web/WebViewPage';
import { HealthStoryBloc } from '../health-story';
import { questionnaireStories } from './stories';

jest.mock('./memberFields', () => ({ memberFields: async () => ({}) }));

const stories = () => questionnaireStories({ dateRange: null, types: [] });

/** Opens the first questionnaire and answers all of it. */
async function answer(): Promise<void> {
  const [story] = await stories();
  await story?.callback?.(new HealthStoryBloc());
}

beforeEach(() => {
  Object.assign(environment, { baseUrl: 'https://product.example', botUrl: 'https://bots.example/bot/' });
  Variables.config = Config.fromMap(appConfig);
  const sleep = KeloQuestionnaire.fromMap({ id: 1, url: 'https://bots.example/bot/sleep' });
  jest.spyOn(KeloAuthIntegrations, 'getQuestionnaires').mockResolvedValue([sleep]);
  Zazazuz.init = async () => 'partner-1';
  jest.spyOn(WebViewPage, 'nav').mockReturnValue();
  jest.spyOn(Nav, 'push').mockImplementation(async (_, page) => {
    const { onEnd, request } = (page as ReactElement<{ onEnd?: (answers: string) => void; request?: Submission }>)
      .props;
    onEnd?.(stringToBase64('[]'));
    return request?.answer;
  });
});

test.each([
  ['without a report', [], 0],
  ['with a report, which she may want again', [{ dataType: 'PDF' }], 1],
])('a questionnaire that was saved %s', async (_, results, offered) => {
  const saved = SubmitAnswersResponse.fromMap({ success: true, results });
  jest.spyOn(KeloAuthIntegrations, 'saveQuestionnaireResponse').mockResolvedValue(saved);
  await answer();
  expect(await stories()).toHaveLength(offered);
  notifyMemberChange();
  expect(await stories()).toHaveLength(1);
});
