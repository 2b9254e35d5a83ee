import { useEffect } from 'react';
import { pdfFromBase64 } from '../../core/files/base64';
import { injected } from '../../core/injected';
import { Nav, usePage } from '../../core/Nav';
import { decodeBase64 } from '../../core/utils';
import { getString } from '../../core/Variables';
import { NOT_SUBMITTED, ResultPage } from '../../forms/flow/ResultPage';
import type { Submission } from '../../forms/flow/Submission';
import { feedPath } from '../feed';
import { reportPage, UNKNOWN } from './outcomes';
import type { QuestionnaireBloc } from './QuestionnaireBloc';
import { QuestionnaireResponse } from './QuestionnaireResponse';

const replyIn = (data: string | null) => (data === null ? null : QuestionnaireResponse.fromJson(data));

/** Sends the answers and shows what became of them. After a refusal she returns to the last question. */
export function showReply(bloc: QuestionnaireBloc, fromPHROnboarding: boolean): Promise<unknown> {
  const title = bloc.details.title ?? '';
  const request = bloc.submitData();
  return Nav.push(
    '/questionnaire-result',
    <ResultPage
      title={title}
      request={request}
      answers={() => bloc.answered}
      text={getString().loading}
      backTo={fromPHROnboarding ? '/HealthScoreBreakdown' : feedPath('questionnairesFeed')}
      accepted={(_, data) => {
        const { subtitle, message } = replyIn(data) ?? {};
        return { heading: subtitle ?? '', description: message?.data ?? '' };
      }}
      report={(data) => (fromPHROnboarding ? <SetupGoesOn request={request} /> : reportIn(data, title))}
      refused={(message, data) => ({
        heading: replyIn(data)?.subtitle ?? 'Questionnaire not submitted',
        description: message || NOT_SUBMITTED,
      })}
      unknown={UNKNOWN}
    />,
  );
}

function reportIn(data: string, title: string) {
  const { mimeType, documentName, data: report } = QuestionnaireResponse.fromJson(data).message;
  const name = documentName ?? title.replaceAll(' ', '-').toLowerCase();
  return reportPage(title, () => {
    if (mimeType?.includes('pdf')) return pdfFromBase64(name, report ?? '', { multiBase64: false });
    return mimeType?.includes('html') ? decodeBase64(report ?? '') : null;
  });
}

/** The set-up of the health record goes on without a report. */
function SetupGoesOn({ request }: { request: Submission }) {
  const { close } = usePage();
  useEffect(() => {
    void request.told();
    injected.finishHealthQuestionnaire();
    close();
  }, [request, close]);
  return null;
}
