import type { ReactElement } from 'react';
import type { FileDetails } from '../../core/models/FileDetails';
import { usePage } from '../../core/Nav';
import { getString } from '../../core/Variables';
import { PDFPage } from '../../kit/documents/PDFPage';
import { ErrorPage } from '../../kit/prompts/ErrorPage';
import { SuccessWidget } from '../../kit/prompts/SuccessWidget';
import { HtmlReport } from './HtmlReport';

/** Without `onRetry` the button closes the page. */
export function NotLoaded({ onRetry }: { onRetry?: () => void }) {
  const { close } = usePage();
  return (
    <ErrorPage
      title="Questionnaire Error"
      heading="Error loading questionnaire"
      description="Could not load questionnaire. Please try again"
      label={onRetry ? getString().tryAgain : 'Got it'}
      onPress={onRetry ?? (() => close())}
    />
  );
}

/** The words for a lost reply. */
export const UNKNOWN = {
  whether: 'whether your answers have arrived',
  advice: 'If you send them again, we may get them twice.',
};

function SavedWithoutReport({ title }: { title: string }) {
  const { close } = usePage();
  const description = "We can't show you your report";
  return (
    <SuccessWidget title={title} heading="Questionnaire saved!" description={description} onPress={() => close()} />
  );
}

/** The report on saved answers: `decode` returns a PDF, a text in HTML, or null if there is none. */
export function reportPage(title: string, decode: () => FileDetails | string | null): ReactElement | null {
  const fallback = <SavedWithoutReport title={title} />;
  try {
    const report = decode();
    if (typeof report === 'string') return <HtmlReport title={title} html={report} />;
    return report && <PDFPage title={title} fileDetails={report} fallback={fallback} />;
  } catch {
    return fallback;
  }
}
