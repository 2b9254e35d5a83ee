import { usePage } from '../../core/Nav';
import { useLoaded } from '../../kit/Load';
import { LoadingWidget } from '../../kit/loading/LoadingWidget';
import { BotWidget } from '../../kit/web/BotWidget';
import { botQuestionnaireAddress, botQuestionnaireName, reportBotResponse } from './botQuestionnaire';
import { memberFields } from './memberFields';
import { NotLoaded } from './outcomes';
import { saveBotAnswers } from './QuestionnaireResultsPage';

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
  const [member] = useLoaded(memberFields, null, 'once');

  if (typeof member === 'string') return <LoadingWidget onCancel={() => close()} />;
  const end = (payload: string) => {
    if (!payload) return;
    void saveBotAnswers({ name, title, payload, member });
    close();
  };
  return (
    <BotWidget
      url={botQuestionnaireAddress(url, member, css)}
      title={title}
      end={end}
      newResponse={(payload) => reportBotResponse(name, payload)}
    />
  );
}
