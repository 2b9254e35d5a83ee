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
  const unshowable = <Message title={title} text="This report cannot be shown here" />;
  if (report === 'not found') return <Message title={title} text="No report found" />;
  if (typeof report === 'string')
    return (
      <Page flush scrolls={false} appBar={<AppBarWidget title={title} />}>
        <LoadState state={report} onRetry={tryAgain} />
      </Page>
    );
  const { mimeType, content } = report;
  if (content === null) return unshowable;
  switch (mimeType) {
    case 'PDF':
      return (
        <PDFPage
          // The cached report shows first. A newer one has to remount the page.
          key={content}
          title={title}
          loader={async () => pdfFromBase64(assessmentID, content, { multiBase64: false })}
          fallback={unshowable}
        />
      );
    case 'JSON':
      return <WebViewPage title={title} html={content} />;
    default:
      return unshowable;
  }
}

function Message({ title, text }: { title: string; text: string }) {
  const { close } = usePage();
  return <EmptyStateWidget showAppBar title={title} message={text} label={getString().back} onPress={() => close()} />;
}
