import { KeloAuthIntegrations } from '../../clients/questionnaires/KeloAuthIntegrations';
import type { KeloQuestionnaire } from '../../clients/questionnaires/KeloQuestionnaire';
import { Nav, usePage } from '../../core/Nav';
import type { KeyMap } from '../../core/records';
import { onMemberChange } from '../../core/session';
import { getString } from '../../core/Variables';
import { AlertPage } from '../../kit/prompts/AlertPage';
import { BotWidget } from '../../kit/web/BotWidget';
import { WebViewPage } from '../../kit/web/WebViewPage';
import { type StoryActions, type StoryItem, type StorySource, storedIds } from '../health-story';
import { botQuestionnaireAddress, botQuestionnaireName, reportBotResponse, saveBotAnswers } from './botQuestionnaire';
import { memberFields } from './memberFields';
import { Saved, UNKNOWN } from './outcomes';
import { QuestionnaireResultsPage } from './QuestionnaireResultsPage';

const GOODBYE = 3_000;
const NOT_SAVED = 'Questionnaire not saved';

/** Questionnaires answered in this run. */
const completed = new Set<unknown>();
onMemberChange(() => completed.clear());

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
    setTimeout(close, GOODBYE);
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

/** Saves the answers. The member can retry. Null when there is nothing more to show. */
async function save(name: string, answers: string, member: KeyMap, { task }: StoryActions) {
  const { tryAgain, tryAgainContactSupport, ok } = getString();
  const send = (signal: AbortSignal) => saveBotAnswers(name, answers, member, signal);
  for (;;) {
    const reply = await task.commit(send, 'Preparing your report');
    if (reply === null || (typeof reply === 'object' && reply.success)) return reply;
    if (reply === 'unknown') {
      const chosen = await AlertPage.show(UNKNOWN.heading, UNKNOWN.description, [ok, tryAgain]);
      if (chosen !== 1) return null;
    } else if (reply === 'signed out') {
      const answer = await AlertPage.showRefusal(NOT_SAVED, { status: reply, message: null });
      if (answer === null) return null;
    } else {
      const chosen = await AlertPage.show(NOT_SAVED, tryAgainContactSupport, [tryAgain, ok], { success: false });
      if (chosen !== 0) return 'refused';
    }
  }
}

/** Opens the bot, or a plain web page for a questionnaire on another site. */
async function answer({ id, ...questionnaire }: KeloQuestionnaire, story: StoryItem, bloc: StoryActions) {
  const [url, title] = [questionnaire.url ?? '', questionnaire.title ?? ''];
  const name = botQuestionnaireName(url);
  if (!name) return WebViewPage.nav(title, url);
  const member = await bloc.wait(askedMember);
  const answers = member && (await askBot({ url: botQuestionnaireAddress(url, member, undefined), title, name }));
  const reply = answers ? await save(name, answers, member, bloc) : null;
  if (!reply) return;
  if (reply !== 'refused') {
    const kind = reply.results[0]?.dataType;
    if (kind === 'PDF' || kind === 'HTML') {
      const report = <QuestionnaireResultsPage title={title} reply={reply} />;
      return void Nav.push('/questionnaire-result', report);
    }
    if (!kind) await Nav.push('/questionnaire-result', <Saved title={title} />);
    completed.add(id);
    bloc.hide(story);
  }
  WebViewPage.nav(title, url);
}

/** The unanswered questionnaires. */
export const questionnaireStories: StorySource = async () => {
  const [offered, done] = await Promise.all([
    KeloAuthIntegrations.getQuestionnaires(),
    storedIds('completedQuestionnaires'),
  ]);
  const open = offered.filter(({ id }) => !done.includes(id) && !completed.has(id));
  return open.map((questionnaire) => {
    const { title, description, timestamp, imageUrl } = questionnaire;
    const story: StoryItem = {
      title: description ?? title,
      timestamp: timestamp ?? 0,
      images: [imageUrl],
      callback: (bloc) => answer(questionnaire, story, bloc),
    };
    return story;
  });
};
