import { orNull } from '../../../core/log/orNull';
import type { Outcome } from '../../../forms/flow/Outcome';
import { showSheet } from '../../../kit/prompts/showSheet';
import { CaptureForm } from './CaptureForm';
import { type IndicationType, indicators } from './indicators';
import { latestToday, storeReading } from './storeReading';
import { tellLate } from './tellLate';

/**
 * Lets the member capture a value in a sheet. Once it is stored, or may be, `onDone` runs when the sheet has gone, however it
 * was closed; it is told the new value where that is known. Whoever closes it before the answer learns of a refusal too.
 */
export async function captureValue(type: IndicationType, onDone: (captured: string | null) => void): Promise<void> {
  const { title, name } = indicators[type];
  const sent: Promise<Outcome>[] = [];
  const answers: Outcome[] = [];
  // She types meanwhile: "Add" waits for no graph.
  const stood = orNull('read_before', () => latestToday(type));
  await showSheet({
    title,
    content: (close) => (
      <CaptureForm
        type={type}
        close={close}
        send={async (typed) => {
          const storing = storeReading(type, typed, `Could not upload ${name} data at this time`, stood);
          sent.push(storing);
          const outcome = await storing;
          answers.push(outcome);
          return outcome;
        }}
      />
    ),
  });
  const isRead = answers.length === sent.length;
  // Only the last one can have been stored: the form comes back after refusals alone.
  const outcome = await sent.at(-1);
  if (!outcome) return;
  if (outcome.success || outcome.isUnknown) onDone(outcome.data ?? null);
  if (!isRead) await tellLate(title, outcome);
}
