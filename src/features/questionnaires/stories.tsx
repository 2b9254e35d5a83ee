import { KeloAuthIntegrations } from '../../clients/questionnaires/KeloAuthIntegrations';
import type { KeloQuestionnaire } from '../../clients/questionnaires/KeloQuestionnaire';
import { Nav, usePage } from '../../core/Nav';
import type { KeyMap } from '../../core/records';
import { BotWidget } from '../../kit/web/BotWidget';
import { WebViewPage } from '../../kit/web/WebViewPage';
import { type HealthStoryBloc, type StorySource, storedIds } from '../health-story';
import { botQuestionnaireAddress, botQuestionnaireName, completed, reportBotResponse } from './botQuestionnaire';
import { memberFields } from './memberFields';
import { saveBotAnswers } from './QuestionnaireResultsPage';

const GOODBYE_TIME = 3_000;

interface Asked {
  url: string;
  title: string;
  name: string;
}

/** The bot's page. It stays open for a moment after the last answer, so that the bot can say goodbye. */
function Bot({ url, title, name, onEnd }: Asked & { onEnd: (answers: string) => void }) {
  const { close } = usePage();
  const end = (answers: string) => {
    onEnd(answers);
    setTimeout(close, GOODBYE_TIME);
  };
  return <BotWidget url={url} title={title} end={end} newResponse={(payload) => reportBotResponse(name, payload)} />;
}

/** Returns the answers; '' when the member leaves before the end. */
async function askBot(asked: Asked): Promise<string> {
  let answers = '';
  const keep = (all: string) => {
    answers = all;
  };
  await Nav.push('/bot', <Bot {...asked} onEnd={keep} />);
  return answers;
}

/** These bots expect the scheme under a key with a trailing blank. */
async function askedMember(): Promise<KeyMap> {
  const { medicalAid, ...member } = await memberFields();
  return { ...member, 'medicalAid ': medicalAid };
}

/** Opens the bot, or a plain web page for a questionnaire on another site. */
async function answer(questionnaire: KeloQuestionnaire, bloc: HealthStoryBloc) {
  const [url, title] = [questionnaire.url ?? '', questionnaire.title ?? ''];
  const name = botQuestionnaireName(url);
  if (!name) return WebViewPage.nav(title, url);
  const member = await bloc.wait(askedMember);
  const payload = member && (await askBot({ url: botQuestionnaireAddress(url, member, undefined), title, name }));
  if (!payload) return;
  const result = await saveBotAnswers({ name, title, payload, member });
  if (result?.status === 'refused' || completed.has(name)) WebViewPage.nav(title, url);
}

/** The unanswered questionnaires. */
export const questionnaireStories: StorySource = async () => {
  const [offered, done] = await Promise.all([
    KeloAuthIntegrations.getQuestionnaires(),
    storedIds('completedQuestionnaires'),
  ]);
  const open = offered.filter(({ id, url }) => !done.includes(id) && !completed.has(botQuestionnaireName(url)));
  return open.map((questionnaire) => {
    const { title, description, timestamp, imageUrl } = questionnaire;
    return {
      title: description ?? title,
      timestamp: timestamp ?? 0,
      images: [imageUrl],
      callback: (bloc) => answer(questionnaire, bloc),
    };
  });
};
