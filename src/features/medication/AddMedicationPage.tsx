import { useState } from 'react';
import type { Medication } from '../../clients/legacy/Medication';
import { logData } from '../../core/log/usageLog';
import { Nav } from '../../core/Nav';
import { configuration, getString } from '../../core/Variables';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { WideButtonPrimarySolid } from '../../kit/buttons/WideButtonPrimarySolid';
import { LoadingPage } from '../../kit/loading/LoadingPage';
import { Page } from '../../kit/Page';
import { PromptPage } from '../../kit/prompts/PromptPage';
import { showError } from '../../kit/prompts/showError';
import { useTask } from '../../kit/useTask';
import { WebViewWidget } from '../../kit/web/WebViewWidget';
import { addFound } from './addFound';
import { getMedicationFromAPI } from './findMedicine';
import { MANUAL_MEDICINE, ManualMedicationPage } from './ManualMedicationPage';
import { OnceOffIntroWidget } from './OnceOffIntroWidget';
import { scanBarcode } from './scanBarcode';
import { startReminders } from './wizard/reminderWizard';

const PATH = '/add-medication';

/** Finds the medicine for new reminders, by its barcode or its name. */
export function AddMedicationPage() {
  const url = configuration().addMedication;
  if (!url) return <Choice />;
  return (
    <OnceOffIntroWidget storageKey="add_medication" intro={(onDone) => <Introduction url={url} onDone={onDone} />}>
      <Choice />
    </OnceOffIntroWidget>
  );
}

/** A web page of the scheme. If it fails to load, the member can still go on. */
function Introduction({ url, onDone }: { url: string; onDone: () => void }) {
  const [isSettled, setSettled] = useState(false);
  const settle = () => setSettled(true);
  const { myMeds, addMedication } = getString();
  return (
    <Page
      flush
      scrolls={false}
      appBar={<AppBarWidget title={myMeds} />}
      pinned={isSettled && <WideButtonPrimarySolid label={addMedication} onPress={onDone} />}
    >
      <WebViewWidget url={url} title={addMedication} onLoaded={settle} onFailed={settle} />
    </Page>
  );
}

async function addByName(): Promise<void> {
  const medication = await Nav.push(MANUAL_MEDICINE, <ManualMedicationPage />);
  if (medication) await addFound(medication);
}

function Choice() {
  const task = useTask();
  const { myMeds, addMedication, addTheMedicationManually, scan, addManually, gettingMedication } = getString();

  const addByBarcode = async () => {
    const barcode = await scanBarcode();
    // The member cancelled.
    if (barcode === null) return;
    if (barcode === 'refused') return notRecognised();
    const find = () => getMedicationFromAPI(barcode);
    const goOn = (medication: Medication | null) => (medication ? startReminders(medication) : notRecognised());
    await task.run(find, gettingMedication).then(goOn, showError);
  };
  const notRecognised = () => {
    void logData(PATH, 'medicine not recognised');
    const ways = [addByBarcode, addByName];
    void Nav.push('/medication-not-recognised', <NotRecognised onChosen={(row) => void ways[row]?.()} />);
  };
  return (
    <LoadingPage task={task} cancellable>
      <PromptPage
        isChoice
        appBar={<AppBarWidget title={myMeds} />}
        content={{
          title: addMedication,
          asset: 'assets/images/question_mark.png',
          description: addTheMedicationManually,
          items: [{ title: scan }, { title: addManually }],
        }}
        onTap={(row) => void [addByBarcode, addByName][row]?.()}
      />
    </LoadingPage>
  );
}

function NotRecognised({ onChosen }: { onChosen: (row: number) => void }) {
  const { medicationNotRecognised, addTheMedicationManually, tryAgain, addManually } = getString();
  return (
    <PromptPage
      isChoice
      popAfterTap
      hasBackButton
      content={{
        title: medicationNotRecognised,
        asset: 'no_data',
        description: addTheMedicationManually,
        items: [{ title: tryAgain }, { title: addManually }],
      }}
      onTap={onChosen}
    />
  );
}
