import { useEffect, useState } from 'react';
import type { SubmitAnswersResponse } from '../../clients/questionnaires/SubmitAnswersResponse';
import { usePage } from '../../core/Nav';
import type { KeyMap } from '../../core/records';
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
  const [member, setMember] = useState<KeyMap | null>(null);
  useEffect(() => void memberFields().then(setMember), []);
  const [reply, setReply] = useState<SubmitAnswersResponse | 'asking' | 'saving' | 'given up' | null>('asking');

  if (!member) return <LoadingWidget onCancel={() => close()} />;
  if (reply === 'saving') return <LoadingWidget text="Preparing your report" onCancel={() => setReply('given up')} />;
  // A late reply still takes this place.
  if (reply === 'given up') return <NoReply title={title} />;
  if (reply !== 'asking') return <QuestionnaireResultsPage title={title} reply={reply} questionnaireName={name} />;

  const save = async (payload: string) => {
    if (!payload) return;
    setReply('saving');
    setReply(await saveBotAnswers(name, payload, member));
  };
  return (
    <BotWidget
      url={botQuestionnaireAddress(url, member, css)}
      title={title}
      hideAppBar
      end={(payload) => void save(payload)}
      newResponse={(payload) => reportBotResponse(name, payload)}
    />
  );
}
