import type { ReactElement } from 'react';
import { getPDFStatement, getPDFTaxCertificate, getPurselyStatements } from '../../clients/administrator/documents';
import type { FileDetails } from '../../core/models/FileDetails';
import { getString } from '../../core/Variables';
import { DateSelector } from '../../forms/pickers/DateSelector';
import { dayOfMoment, partsOf, today } from '../../forms/pickers/days';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { LoadState, useLoaded } from '../../kit/Load';
import { Page } from '../../kit/Page';
import { Nothing } from '../../kit/prompts/Nothing';
import { MedicalAidBloc } from '../member';
import { latestYear, type Period } from './latestYear';
import { showDocument } from './showDocument';

/** Offered when nobody knows since when the member is covered. */
const USUAL_YEARS = 5;

interface Props {
  type: Period;
  onChoose: (year: number, month: number) => void;
}

const loadCover = () => MedicalAidBloc.instance.loadCoverage();

/** Asks for a time since the cover began, and stays for the next one. */
function PeriodPage({ type, onChoose }: Props) {
  const { instance } = MedicalAidBloc;
  const { selectDate, noDocumentsFound } = getString();
  const [cover, tryAgain] = useLoaded(loadCover);
  const inPage = (state: ReactElement) => (
    <Page appBar={<AppBarWidget title={selectDate} />} scrolls={false} flush>
      {state}
    </Page>
  );
  if (typeof cover === 'string') return inPage(<LoadState state={cover} onRetry={tryAgain} />);
  const start = cover.entry?.[0]?.resource?.period?.start;
  const latest = latestYear(type);
  const yearCount = start ? latest - partsOf(dayOfMoment(start)).year : USUAL_YEARS;
  if (yearCount < 0) return inPage(<Nothing message={noDocumentsFound} />);
  return (
    <DateSelector
      type={type}
      title={selectDate}
      yearOffset={latest - partsOf(today()).year}
      yearCount={yearCount}
      loadingText={instance.loadingText}
      callback={(day) => {
        const { year, month } = partsOf(day);
        onChoose(year, month);
      }}
    />
  );
}

type GetStatement = (period: string, memberNumber: string | null) => Promise<FileDetails>;

function StatementPage({ from }: { from: GetStatement }) {
  const { statement, retrievingStatement, pleaseTryAnotherMonth } = getString();
  const show = (year: number, month: number) =>
    void showDocument({
      title: statement,
      fetch: () => from(`${year}-${month}`, MedicalAidBloc.memberNumber),
      waiting: retrievingStatement,
      advice: pleaseTryAnotherMonth,
    });
  return <PeriodPage type="yearAndMonthOnly" onChoose={show} />;
}

/** What was claimed and paid in a month. */
export const MedicalStatementPage = () => <StatementPage from={getPDFStatement} />;

/** What went into the savings wallet and out of it in a month. */
export const PurselyStatementPage = () => <StatementPage from={getPurselyStatements} />;

export function TaxCertificatePage() {
  const { taxCertificate, retrievingCertificate, tryAnotherYear } = getString();
  const show = (year: number) =>
    void showDocument({
      title: `${taxCertificate} ${year}`,
      fetch: () => getPDFTaxCertificate(MedicalAidBloc.memberNumber, String(year)),
      waiting: retrievingCertificate,
      advice: tryAnotherYear,
    });
  return <PeriodPage type="yearOnly" onChoose={show} />;
}
