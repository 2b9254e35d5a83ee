import type { SubmitAnswersResponse } from '../../clients/questionnaires/SubmitAnswersResponse';
import { pdfFromBase64 } from '../../core/files/base64';
import { getString } from '../../core/Variables';
import { PDFPage } from '../../kit/documents/PDFPage';
import { textFromBase64 } from './botQuestionnaire';
import { HtmlReport } from './HtmlReport';
import { Failure, Saved } from './outcomes';

interface Props {
  title: string;
  /** Null when the answers could not be saved. */
  reply: SubmitAnswersResponse | null;
  questionnaireName: string;
}

/** What came of the answers that a bot has collected. */
export function QuestionnaireResultsPage({ title, reply, questionnaireName }: Props) {
  if (!reply?.success) {
    const { tryAgainContactSupport } = getString();
    return <Failure title={title} heading="Questionnaire not saved" description={tryAgainContactSupport} />;
  }
  const { dataType, resultName, data } = reply.results[0] ?? {};
  const reportTitle = resultName ?? title;
  try {
    if (dataType === 'PDF') {
      return <PDFPage title={reportTitle} fileDetails={pdfFromBase64(reply.assessmentId ?? reportTitle, data ?? '')} />;
    }
    if (dataType === 'HTML') {
      return <HtmlReport title={reportTitle} html={textFromBase64(data ?? '')} event={questionnaireName} />;
    }
  } catch {
    // The answers are saved, even if the report about them can't be read.
  }
  return <Saved title={title} />;
}
