import { nullOnError } from '../../../core/log/nullOnError';
import type { Outcome } from '../../../forms/flow/Outcome';
import { showSheet } from '../../../kit/prompts/showSheet';
import { CaptureForm } from './CaptureForm';
import { type IndicationType, indicators } from './indicators';
import { showLateError } from './showLateError';
import { latestToday, storeReading } from './storeReading';

/**
 * Lets the member capture a value in a sheet. If it was stored, or may have been, `onDone` runs after the sheet has closed
 * and gets the new value where that is known. If the member closes the sheet before the answer, an alert tells her of a
 * refusal.
 */
export async function captureValue(type: IndicationType, onDone: (captured: string | null) => void): Promise<void> {
  const { title, name } = indicators[type];
  const sent: Promise<Outcome>[] = [];
  const answers: Outcome[] = [];
  // Fetched while she types, so that "Add" need not wait for it.
  const stood = nullOnError('read_before', () => latestToday(type));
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
  // Only the last one can have been stored: the form comes back only after a refusal.
  const outcome = await sent.at(-1);
  if (!outcome) return;
  if (outcome.success || outcome.isUnknown) onDone(outcome.data ?? null);
  if (!isRead) await showLateError(title, outcome);
}
