import type { ReactElement } from 'react';
import { getPDFStatement, getPDFTaxCertificate, getPurselyStatements } from '../../clients/administrator/documents';
import type { FileDetails } from '../../core/models/FileDetails';
import { getString } from '../../core/Variables';
import { DateSelector } from '../../forms/pickers/DateSelector';
import { dayOfMoment, partsOf, today } from '../../forms/pickers/days';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { LoadState, useLoaded } from '../../kit/Load';
import { LoadingPage } from '../../kit/loading/LoadingPage';
import { Page } from '../../kit/Page';
import { Nothing } from '../../kit/prompts/Nothing';
import { useAttempt } from '../../kit/useAttempt';
import { getCoverage, MedicalAidBloc } from '../member';
import { showDocument, type Wanted } from './showDocument';

/** Offered when nobody knows how long the member has been covered. */
const USUAL_YEARS = 5;

/** A statement comes once its month is over, a tax certificate once its year is, which ends with February. */
const monthsBefore = { yearAndMonthOnly: 1, yearOnly: 2 };

type Period = keyof typeof monthsBefore;

/** The latest year that has a document for such a period. */
function latestYear(type: Period): number {
  const { year, month } = partsOf(today());
  return month > monthsBefore[type] ? year : year - 1;
}

interface Props {
  type: Period;
  /** What there is to show of a time. */
  wanted: (year: number, month: number) => Wanted;
}

const loadCover = () => getCoverage();

/** Asks for a time since the cover began, shows its document, and stays for the next one. */
function PeriodPage({ type, wanted }: Props) {
  const attempt = useAttempt();
  const { selectDate, noDocumentsFound } = getString();
  const [cover, tryAgain] = useLoaded(loadCover);
  const inPage = (state: ReactElement) => (
    <Page appBar={<AppBarWidget title={selectDate} />} scrolls={false} flush>
      {state}
    </Page>
  );
  if (typeof cover === 'string') return inPage(<LoadState state={cover} onRetry={tryAgain} />);
  const start = cover.entry[0]?.resource?.period?.start;
  const latest = latestYear(type);
  const yearCount = start ? latest - partsOf(dayOfMoment(start)).year : USUAL_YEARS;
  if (yearCount < 0) return inPage(<Nothing message={noDocumentsFound} />);
  return (
    <LoadingPage attempt={attempt} cancellable popOnCancel>
      <DateSelector
        type={type}
        title={selectDate}
        yearOffset={latest - partsOf(today()).year}
        yearCount={yearCount}
        callback={(day) => {
          const { year, month } = partsOf(day);
          void showDocument(attempt, wanted(year, month));
        }}
      />
    </LoadingPage>
  );
}

type GetStatement = (period: string, memberNumber: string | null) => Promise<FileDetails>;

function StatementPage({ from }: { from: GetStatement }) {
  const { statement, retrievingStatement, pleaseTryAnotherMonth } = getString();
  const wanted = (year: number, month: number) => ({
    title: statement,
    fetch: () => from(`${year}-${month}`, MedicalAidBloc.memberNumber),
    waiting: retrievingStatement,
    advice: pleaseTryAnotherMonth,
  });
  return <PeriodPage type="yearAndMonthOnly" wanted={wanted} />;
}

/** What was claimed and paid in a month. */
export const MedicalStatementPage = () => <StatementPage from={getPDFStatement} />;

/** What went into the savings wallet and out of it in a month. */
export const PurselyStatementPage = () => <StatementPage from={getPurselyStatements} />;

export function TaxCertificatePage() {
  const { taxCertificate, retrievingCertificate, tryAnotherYear } = getString();
  const wanted = (year: number) => ({
    title: `${taxCertificate} ${year}`,
    fetch: () => getPDFTaxCertificate(MedicalAidBloc.memberNumber, String(year)),
    waiting: retrievingCertificate,
    advice: tryAnotherYear,
  });
  return <PeriodPage type="yearOnly" wanted={wanted} />;
}
