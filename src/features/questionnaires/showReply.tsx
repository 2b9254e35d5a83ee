import type { ReactElement } from 'react';
import { pdfFromBase64 } from '../../core/files/base64';
import { Nav } from '../../core/Nav';
import { slots } from '../../core/slots';
import { decodeBase64 } from '../../core/utils';
import { PDFPage } from '../../kit/documents/PDFPage';
import { feedPath } from '../feed';
import { HtmlReport } from './HtmlReport';
import { Failure, NoReply, Saved, Success } from './outcomes';
import type { QuestionnaireResponse } from './QuestionnaireResponse';

const HEALTH_RECORD_SETUP = '/HealthScoreBreakdown';

/**
 * Shows what came of the answers. A refusal opens above the question, so that they can be sent again, and so does the
 * word that nobody knows: whoever stopped waiting must not send them twice unawares.
 */
export function showReply(reply: QuestionnaireResponse | null, title: string, fromPHROnboarding: boolean): void {
  if (!reply) return void Nav.push('/questionnaire-result', <NoReply title={title} />);
  const { success, subtitle, message } = reply;
  if (!success) {
    const description = message.data || 'Request not submitted. Please check\nand try again';
    void Nav.push('/questionnaire-result', <Failure title={title} heading={subtitle} description={description} />);
  } else if (fromPHROnboarding) {
    slots.finishHealthQuestionnaire();
    Nav.closeDownTo(HEALTH_RECORD_SETUP);
  } else {
    // The questionnaire is over: "back" leads to the feed that lists them, else to the first page.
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
      return <PDFPage title={title} fileDetails={pdfFromBase64(name, data, { multiBase64: false })} />;
    }
    if (mimeType?.includes('html')) return <HtmlReport title={title} html={decodeBase64(data)} event={title} />;
    return <Success title={title} heading={subtitle} description={data} />;
  } catch {
    // The answers are saved, even if the report about them can't be read.
    return <Saved title={title} />;
  }
}
