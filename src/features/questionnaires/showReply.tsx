import type { ReactElement } from 'react';
import { pdfFromBase64 } from '../../core/files/base64';
import { injected } from '../../core/injected';
import { Nav } from '../../core/Nav';
import { decodeBase64 } from '../../core/utils';
import { NOT_SUBMITTED } from '../../forms/flow/ResultPage';
import { PDFPage } from '../../kit/documents/PDFPage';
import { SignedOutPage } from '../../kit/prompts/SignedOutPage';
import { feedPath } from '../feed';
import { HtmlReport } from './HtmlReport';
import { Failure, SavedWithoutReport, Success, Unknown } from './outcomes';
import type { QuestionnaireBloc } from './QuestionnaireBloc';
import type { QuestionnaireResponse } from './QuestionnaireResponse';

const HEALTH_RECORD_SETUP = '/HealthScoreBreakdown';

type Outcome = Awaited<ReturnType<QuestionnaireBloc['submitData']>>;

/**
 * Shows the result. A refusal opens above the question, so that the member can retry. So does an unknown outcome, with
 * a warning that a retry may send the answers twice.
 */
export function showReply(reply: Outcome, title: string, fromPHROnboarding: boolean): void {
  if (reply === null) return;
  if (reply === 'unknown') return void Nav.push('/questionnaire-result', <Unknown title={title} />);
  if (reply === 'signed out') return void Nav.push('/questionnaire-result', <SignedOutPage title={title} />);
  const { success, subtitle, message } = reply;
  if (!success) {
    const description = message.data || NOT_SUBMITTED;
    void Nav.push('/questionnaire-result', <Failure title={title} heading={subtitle} description={description} />);
  } else if (fromPHROnboarding) {
    injected.finishHealthQuestionnaire();
    Nav.closeDownTo(HEALTH_RECORD_SETUP);
  } else {
    // "Back" skips the questions: it leads to the feed of questionnaires, or to the home.
    Nav.closeDownTo(feedPath('questionnairesFeed'));
    void Nav.push('/questionnaire-result', resultPage(reply, title));
  }
}

function resultPage({ subtitle, message }: QuestionnaireResponse, title: string): ReactElement {
  const { mimeType, documentName } = message;
  const data = message.data ?? '';
  try {
    if (mimeType?.includes('pdf')) {
      const name = documentName ?? title.replaceAll(' ', '-').toLowerCase();
      const file = pdfFromBase64(name, data, { multiBase64: false });
      return <PDFPage title={title} fileDetails={file} fallback={<SavedWithoutReport title={title} />} />;
    }
    if (mimeType?.includes('html')) return <HtmlReport title={title} html={decodeBase64(data)} />;
    return <Success title={title} heading={subtitle} description={data} />;
  } catch {
    return <SavedWithoutReport title={title} />;
  }
}
