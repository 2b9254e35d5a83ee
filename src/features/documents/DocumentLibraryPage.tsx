import { useState } from 'react';
import { getMembershipLetter } from '../../clients/administrator/documents';
import { getBrochurePDF } from '../../clients/product/documents';
import { icons } from '../../core/icons';
import type { ItemModel } from '../../core/models/ItemModel';
import { Nav, usePage } from '../../core/Nav';
import { getColor } from '../../core/style';
import { getString } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { PDFPage } from '../../kit/documents/PDFPage';
import { LoadState, useLoaded } from '../../kit/Load';
import { CustomPlainListWidget } from '../../kit/lists/CustomPlainListWidget';
import { LoadingPage } from '../../kit/loading/LoadingPage';
import { Page } from '../../kit/Page';
import { EmptyStateWidget } from '../../kit/prompts/EmptyStateWidget';
import { type Task, useTask } from '../../kit/useTask';
import { getCoverage, hasPurselyAccess, isPrimaryMember } from '../member';
import { showDocument } from './showDocument';
import { MedicalStatementPage, PurselyStatementPage, TaxCertificatePage } from './statements';

const ROUTE = '/document-library';

function getMembershipCertificate(task: Task): void {
  const { memberCertificate, retrievingMembershipLetter, pleaseContactSupport } = getString();
  void showDocument(task, {
    title: memberCertificate,
    fetch: getMembershipLetter,
    waiting: retrievingMembershipLetter,
    advice: pleaseContactSupport,
  });
}

interface Entry extends ItemModel {
  open: (task: Task) => void;
}

/** Only the principal member gets statements and tax certificates. */
function initItems(isPrincipal: boolean): Entry[] {
  const texts = getString();
  const statements: Entry[] = [
    {
      title: texts.medicalStatement,
      description: texts.yourMonthlyStatements,
      open: () => void Nav.push(ROUTE, <MedicalStatementPage />),
    },
    {
      title: texts.taxCertificate,
      description: texts.downloadYourTaxCertification,
      open: () => void Nav.push(ROUTE, <TaxCertificatePage />),
    },
  ];
  const walletStatements: Entry = {
    title: texts.purselyStatementTitle,
    description: texts.purselyStatementDescription,
    open: () => void Nav.push(ROUTE, <PurselyStatementPage />),
  };
  return [
    ...(isPrincipal ? statements : []),
    ...(isPrincipal && hasPurselyAccess() ? [walletStatements] : []),
    {
      title: texts.memberCertification,
      description: texts.downloadYourMemberCertificate,
      open: getMembershipCertificate,
    },
    {
      title: texts.otherDocuments,
      description: texts.yourMedicalAidBrochures,
      action: '/brochures',
      open: () => void Nav.push('/brochures'),
    },
  ].map((entry) => ({ ...entry, icon: icons.document }));
}

/** Loads the cover first, because `hasPurselyAccess` may depend on it. */
async function loadItems(): Promise<Entry[]> {
  const isPrincipal = await isPrimaryMember();
  await getCoverage();
  return initItems(isPrincipal);
}

/** States with their own message. All others show that no cover was found. */
const TOLD = ['loading', 'no connection', 'signed out'];

/** The list of documents, or the one document that a deep link names. */
export function DocumentLibraryPage() {
  const { title, url = null } = usePage().args;
  const [tries, setTries] = useState(1);
  if (title === undefined) return <Library />;
  const failed = {
    message: 'Could not load document, please try again later',
    label: getString().tryAgain,
    onPress: () => setTries(tries + 1),
  };
  return (
    <PDFPage
      key={tries}
      title={title}
      loader={() => getBrochurePDF(title, url)}
      fallback={<EmptyStateWidget showAppBar title={title} {...failed} />}
    />
  );
}

function Library() {
  const task = useTask();
  const [items, tryAgain] = useLoaded(loadItems);
  if (typeof items === 'string' && !TOLD.includes(items)) {
    return (
      <EmptyStateWidget
        showAppBar
        title={getString().medicalAid}
        message={'We could not find your coverage\nPlease contact support'}
        label={getString().tryAgain}
        onPress={tryAgain}
      />
    );
  }
  return (
    <LoadingPage task={task} cancellable popOnCancel>
      <Page
        flush
        appBar={
          <AppBarWidget title={getString().medicalAid} backgroundColor={getColor('DocumentLibraryPage', 'color1')} />
        }
      >
        {typeof items === 'string' ? (
          <LoadState state={items} onRetry={tryAgain} />
        ) : (
          <CustomPlainListWidget items={items} onPress={(index) => items[index]?.open(task)} />
        )}
      </Page>
    </LoadingPage>
  );
}
