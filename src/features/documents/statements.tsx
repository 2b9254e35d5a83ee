import type { ReactElement } from 'react';
import { getPDFStatement, getPDFTaxCertificate, getPurselyStatements } from '../../clients/administrator/documents';
import { dayOfMoment, partsOf, today } from '../../core/days';
import { PRINCIPAL } from '../../core/memberNumber';
import { getString } from '../../core/Variables';
import { DateSelector } from '../../forms/pickers/DateSelector';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { LoadState, useLoaded } from '../../kit/Load';
import { LoadingPage } from '../../kit/loading/LoadingPage';
import { Page } from '../../kit/Page';
import { EmptySection } from '../../kit/prompts/EmptySection';
import { useTask } from '../../kit/useTask';
import { getCoverage } from '../member';
import { showDocument, type Wanted } from './showDocument';

/** Offered when the start of the cover is unknown. */
const USUAL_YEARS = 5;

/** A statement is published after its month, a tax certificate after its tax year, which ends in February. */
const monthsBefore = { yearAndMonthOnly: 1, yearOnly: 2 };

type Period = keyof typeof monthsBefore;

/** The latest year that has a document. */
function latestYear(type: Period): number {
  const { year, month } = partsOf(today());
  return month > monthsBefore[type] ? year : year - 1;
}

interface Props {
  type: Period;
  /** The document for the chosen period. */
  wanted: (year: number, month: number) => Wanted;
}

/** Asks for a period since the start of the cover and opens its document. Stays open for the next choice. */
function PeriodPage({ type, wanted }: Props) {
  const task = useTask();
  const { selectDate, noDocumentsFound } = getString();
  const [cover, tryAgain] = useLoaded(getCoverage);
  const inPage = (state: ReactElement) => (
    <Page appBar={<AppBarWidget title={selectDate} />} scrolls={false} flush>
      {state}
    </Page>
  );
  if (typeof cover === 'string') return inPage(<LoadState state={cover} onRetry={tryAgain} />);
  // A dependant may come first, and may have joined later.
  const start = (cover.entryOf(PRINCIPAL) ?? cover.entry[0])?.resource?.period?.start;
  const latest = latestYear(type);
  const yearCount = start ? latest - partsOf(dayOfMoment(start)).year : USUAL_YEARS;
  if (yearCount < 0) return inPage(<EmptySection message={noDocumentsFound} />);
  return (
    <LoadingPage task={task} cancellable popOnCancel>
      <DateSelector
        type={type}
        title={selectDate}
        yearOffset={latest - partsOf(today()).year}
        yearCount={yearCount}
        callback={(day) => {
          const { year, month } = partsOf(day);
          void showDocument(task, wanted(year, month));
        }}
      />
    </LoadingPage>
  );
}

function StatementPage({ from }: { from: typeof getPDFStatement }) {
  const { statement, retrievingStatement, pleaseTryAnotherMonth } = getString();
  const wanted = (year: number, month: number) => ({
    title: statement,
    fetch: () => from(`${year}-${month}`),
    waiting: retrievingStatement,
    advice: pleaseTryAnotherMonth,
  });
  return <PeriodPage type="yearAndMonthOnly" wanted={wanted} />;
}

/** The claims and payments of a month. */
export const MedicalStatementPage = () => <StatementPage from={getPDFStatement} />;

/** The transactions of the savings wallet in a month. */
export const PurselyStatementPage = () => <StatementPage from={getPurselyStatements} />;

export function TaxCertificatePage() {
  const { taxCertificate, retrievingCertificate, tryAnotherYear } = getString();
  const wanted = (year: number) => ({
    title: `${taxCertificate} ${year}`,
    fetch: () => getPDFTaxCertificate(String(year)),
    waiting: retrievingCertificate,
    advice: tryAnotherYear,
  });
  return <PeriodPage type="yearOnly" wanted={wanted} />;
}
