import { useEffect, useEffectEvent, useState } from 'react';
import { usePage } from '../../core/Nav';
import { useLoaded } from '../../kit/Load';
import { LoadingWidget } from '../../kit/loading/LoadingWidget';
import { BotWidget } from '../../kit/web/BotWidget';
import { botQuestionnaireAddress, botQuestionnaireName, reportBotResponse, saveBotAnswers } from './botQuestionnaire';
import { memberFields } from './memberFields';
import { NoReply, NotLoaded } from './outcomes';
import { QuestionnaireResultsPage } from './QuestionnaireResultsPage';

/** A questionnaire that a chat bot asks. The page's arguments name its address, and the title of the result. */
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
  // Read once: the address must stay while the bot asks.
  const [member] = useLoaded(memberFields, null, 'fresh');
  const [answers, setAnswers] = useState('');

  if (typeof member === 'string') return <LoadingWidget onCancel={() => close()} />;
  if (answers) {
    return <Saving name={name} title={title} save={(signal) => saveBotAnswers(name, answers, member, signal)} />;
  }
  return (
    <BotWidget
      url={botQuestionnaireAddress(url, member, css)}
      title={title}
      hideAppBar
      end={setAnswers}
      newResponse={(payload) => reportBotResponse(name, payload)}
    />
  );
}

interface SavingProps extends Pick<Props, 'name' | 'title'> {
  save: (signal: AbortSignal) => ReturnType<typeof saveBotAnswers>;
}

/** Saves the answers, again as often as the member likes, and shows what came of it. */
function Saving({ name, title, save }: SavingProps) {
  const [attempt, setAttempt] = useState(() => new AbortController());
  const [outcome, setOutcome] = useState<{ of: AbortController; reply: Awaited<ReturnType<typeof save>> }>();
  const send = useEffectEvent(save);
  useEffect(() => {
    void send(attempt.signal).then((reply) => setOutcome({ of: attempt, reply }));
    return () => attempt.abort();
  }, [attempt]);

  if (outcome?.of !== attempt) {
    return <LoadingWidget text="Preparing your report" onCancel={() => attempt.abort()} />;
  }
  const { reply } = outcome;
  const tryAgain = () => setAttempt(new AbortController());
  if (reply === 'no reply') return <NoReply title={title} onRetry={tryAgain} />;
  return (
    <QuestionnaireResultsPage
      title={title}
      reply={reply === 'not sent' ? null : reply}
      questionnaireName={name}
      onRetry={tryAgain}
    />
  );
}
