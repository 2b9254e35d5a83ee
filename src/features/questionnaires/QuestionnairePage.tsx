import { useEffect, useEffectEvent, useState } from 'react';
import { Nav, usePage } from '../../core/Nav';
import { useLoaded } from '../../kit/Load';
import { LoadingPage } from '../../kit/loading/LoadingPage';
import { LoadingWidget } from '../../kit/loading/LoadingWidget';
import { SignedOutPage } from '../../kit/prompts/SignedOutPage';
import { useTask } from '../../kit/useTask';
import { BotWidget } from '../../kit/web/BotWidget';
import { botQuestionnaireAddress, botQuestionnaireName, reportBotResponse, saveBotAnswers } from './botQuestionnaire';
import { memberFields } from './memberFields';
import { NotLoaded, Unknown } from './outcomes';
import { QuestionnaireResultsPage } from './QuestionnaireResultsPage';

/** A questionnaire by a chat bot. The page's arguments hold the bot's address and the title of the result. */
export function QuestionnairePage() {
  const { url = '', title = '', css } = usePage().args;
  const name = botQuestionnaireName(url);
  return name ? <BotQuestionnaire name={name} url={url} title={title} css={css} /> : <NotLoaded />;
}

interface Props {
  name: string;
  url: string;
  title: string;
  css: string | undefined;
}

function BotQuestionnaire({ name, url, title, css }: Props) {
  const { close } = usePage();
  // Loaded once: a new address would restart the bot.
  const [member] = useLoaded(memberFields, null, 'fresh');
  const [answers, setAnswers] = useState('');

  if (typeof member === 'string') return <LoadingWidget onCancel={() => close()} />;
  if (answers) {
    return <Saving title={title} save={(signal) => saveBotAnswers(name, answers, member, signal)} />;
  }
  return (
    <BotWidget
      url={botQuestionnaireAddress(url, member, css)}
      title={title}
      end={setAnswers}
      newResponse={(payload) => reportBotResponse(name, payload)}
    />
  );
}

interface SavingProps extends Pick<Props, 'title'> {
  save: (signal: AbortSignal) => ReturnType<typeof saveBotAnswers>;
}

/** Saves the answers and shows the result. The member can retry. */
function Saving({ title, save }: SavingProps) {
  const task = useTask();
  const [reply, setReply] = useState<Awaited<ReturnType<typeof save>>>();
  const send = async () => {
    setReply(undefined);
    const news = await task.commit(save, 'Preparing your report');
    setReply(news);
    // It closes once she has signed in. She can then try again, with the same answers.
    if (news === 'signed out') void Nav.push('/questionnaire-result', <SignedOutPage title={title} />);
  };
  const begin = useEffectEvent(send);
  useEffect(() => void begin(), []);
  return (
    <LoadingPage task={task} cancellable>
      {reply === undefined ? null : reply === 'unknown' ? (
        <Unknown title={title} onRetry={send} />
      ) : (
        <QuestionnaireResultsPage title={title} reply={typeof reply === 'string' ? null : reply} onRetry={send} />
      )}
    </LoadingPage>
  );
}
