import { pdfFromBase64 } from '../../core/files/base64';
import { usePage } from '../../core/Nav';
import { getString } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { PDFPage } from '../../kit/documents/PDFPage';
import { LoadState, useLoaded } from '../../kit/Load';
import { Page } from '../../kit/Page';
import { EmptyStateWidget } from '../../kit/prompts/EmptyStateWidget';
import { WebViewPage } from '../../kit/web/WebViewPage';
import { loadReport } from './loadReport';

/** The title is the name of the service that was tapped. */
export function WellnessAssessmentReportWidget() {
  const { args, tapped } = usePage();
  const { assessmentID = '' } = args;
  const title = tapped ?? '';
  const [report, tryAgain] = useLoaded(loadReport, assessmentID);
  if (typeof report === 'string' && report !== 'not found')
    return (
      <Page flush scrolls={false} appBar={<AppBarWidget title={title} />}>
        <LoadState state={report} onRetry={tryAgain} />
      </Page>
    );
  if (report === 'not found' || report.content === null) return <NoReport title={title} />;
  const { mimeType, content } = report;
  switch (mimeType) {
    case 'PDF':
      return (
        <PDFPage
          // The cached report shows first. A newer one has to remount the page.
          key={content}
          title={title}
          loader={async () => pdfFromBase64(assessmentID, content, { multiBase64: false })}
          fallback={<NoReport title={title} />}
        />
      );
    case 'JSON':
      return <WebViewPage title={title} html={content} />;
    default:
      return <NoReport title={title} message="This report cannot be shown here" />;
  }
}

function NoReport({ title, message = 'No report found' }: { title: string; message?: string }) {
  const { close } = usePage();
  return (
    <EmptyStateWidget showAppBar title={title} message={message} label={getString().back} onPress={() => close()} />
  );
}
