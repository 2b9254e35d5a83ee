import type { SubmitAnswersResponse } from '../../clients/questionnaires/SubmitAnswersResponse';
import { pdfFromBase64 } from '../../core/files/base64';
import { getString } from '../../core/Variables';
import { PDFPage } from '../../kit/documents/PDFPage';
import { textFromBase64 } from './botQuestionnaire';
import { HtmlReport } from './HtmlReport';
import { Failure, Saved, SavedWithoutReport } from './outcomes';

interface Props {
  title: string;
  /** Null when the answers could not be saved. */
  reply: SubmitAnswersResponse | null;
  /** Retries a failed save. */
  onRetry?: () => void;
}

/** The result of a questionnaire by a chat bot. */
export function QuestionnaireResultsPage({ title, reply, onRetry }: Props) {
  if (!reply?.success) {
    const description = getString().tryAgainContactSupport;
    return <Failure title={title} heading="Questionnaire not saved" description={description} onRetry={onRetry} />;
  }
  const { dataType, resultName, data } = reply.results[0] ?? {};
  const reportTitle = resultName ?? title;
  try {
    if (dataType === 'PDF') {
      const file = pdfFromBase64(reply.assessmentId ?? reportTitle, data ?? '');
      return <PDFPage title={reportTitle} fileDetails={file} fallback={<SavedWithoutReport title={title} />} />;
    }
    if (dataType === 'HTML') {
      return <HtmlReport title={reportTitle} html={textFromBase64(data ?? '')} />;
    }
  } catch {
    return <SavedWithoutReport title={title} />;
  }
  return <Saved title={title} />;
}
