import { createIndication, getIndications } from '../../../clients/health-record/indications';
import { wordsFor } from '../../../core/http/wordsFor';
import { sameMember } from '../../../core/session';
import { type Outcome, onRecord } from '../../../forms/flow/Outcome';
import { submit } from '../../../forms/flow/submit';
import { forgetAnswers } from '../../../kit/Load';
import { showSheet } from '../../../kit/prompts/showSheet';
import { CaptureForm } from './CaptureForm';
import { areNumbers, inputsOf, type Typed } from './captures';
import { type IndicationType, indicators } from './indicators';

/** What the record holds as today's latest value. */
async function latestToday(graph: IndicationType): Promise<string | null> {
  const { dataPoints } = await getIndications({ graph, dateType: 'today' });
  return dataPoints[0]?.point ?? null;
}

/** Sends what was typed. What the record does not take is refused with its reasons, or with ours. */
async function send(type: IndicationType, typed: Typed): Promise<Outcome> {
  const inputs = inputsOf(type, typed);
  const failure = (why: string | null): Outcome => ({
    success: false,
    message: [`Could not upload ${indicators[type].name} data at this time`, why].filter(Boolean).join('\n\n'),
  });
  const change = {
    read: () => latestToday(type),
    isMade: (now: string | null, before: string | null) => now !== before,
    send: () => createIndication(inputs),
  };
  try {
    const outcome = await submit(`capture ${type}`, typed, () => onRecord(change));
    if (outcome.success || outcome.message) return outcome;
    return failure(areNumbers(inputs) ? null : 'Please write each value as a number, such as 5.4');
  } catch (trouble) {
    return failure(wordsFor(trouble));
  }
}

/**
 * Lets the member capture a value in a sheet. Once it is stored, or may be, `onDone` runs when the sheet has gone, however it
 * was closed; it is told the new value where that is known.
 */
export async function captureValue(type: IndicationType, onDone: (captured: string | null) => void): Promise<void> {
  const isSameMember = sameMember();
  const sent: Promise<Outcome>[] = [];
  await showSheet({
    title: indicators[type].title,
    content: (close) => (
      <CaptureForm
        type={type}
        close={close}
        send={(typed) => {
          const outcome = send(type, typed);
          sent.push(outcome);
          return outcome;
        }}
      />
    ),
  });
  // Only the last one can have been stored: the form comes back after refusals alone.
  const outcome = await sent.at(-1);
  if (!isSameMember() || !(outcome?.success || outcome?.isUnknown)) return;
  forgetAnswers();
  onDone(outcome.data ?? null);
}
