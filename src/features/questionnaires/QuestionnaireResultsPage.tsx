import { SubmitAnswersResponse } from '../../clients/questionnaires/SubmitAnswersResponse';
import { pdfFromBase64 } from '../../core/files/base64';
import type { Result } from '../../core/models/Result';
import { Nav } from '../../core/Nav';
import { getString } from '../../core/Variables';
import { ResultPage, type ResultProps } from '../../forms/flow/ResultPage';
import { submit } from '../../forms/flow/submit';
import { type BotAnswers, botQuestionnaire, textFromBase64 } from './botQuestionnaire';
import { reportPage, UNKNOWN } from './outcomes';

/** What became of the answers to a chat bot. */
export const QuestionnaireResultsPage = ({ title, ...props }: Pick<ResultProps, 'title' | 'request' | 'again'>) => (
  <ResultPage
    {...props}
    title={title}
    // The bot's page is closed already.
    asking={[]}
    text="Preparing your report"
    accepted={() => ({ heading: 'Questionnaire saved!', description: 'Thank your for completing\nthe questionnaire' })}
    report={(data) => reportIn(data, title)}
    refused={() => ({ heading: 'Questionnaire not saved', description: getString().tryAgainContactSupport })}
    unknown={UNKNOWN}
  />
);

function reportIn(data: string, title: string) {
  const { assessmentId, results } = SubmitAnswersResponse.fromJson(data);
  const { dataType, resultName, data: report } = results[0] ?? {};
  const reportTitle = resultName ?? title;
  return reportPage(reportTitle, () => {
    if (dataType === 'PDF') return pdfFromBase64(assessmentId ?? reportTitle, report ?? '');
    return dataType === 'HTML' ? textFromBase64(report ?? '') : null;
  });
}

/**
 * Sends what a chat bot has collected, and shows what became of it. Resolves once she has closed that page: to null if the
 * answers are still on their way.
 */
export async function saveBotAnswers(answers: BotAnswers): Promise<Result | null> {
  let request = submit(botQuestionnaire, answers);
  const again = () => {
    request = submit(botQuestionnaire, answers);
    return request;
  };
  const page = <QuestionnaireResultsPage title={answers.title} request={request} again={again} />;
  await Nav.push('/questionnaire-result', page);
  return request.result;
}
