import { nullOnError } from '../../../core/log/nullOnError';
import type { Result } from '../../../core/models/Result';
import { AlertPage } from '../../../kit/prompts/AlertPage';
import { showSheet } from '../../../kit/prompts/showSheet';
import { CaptureForm } from './CaptureForm';
import type { Typed } from './captures';
import { type IndicationType, indicators } from './indicators';
import { showLateError } from './showLateError';
import { latestToday, storeReading } from './storeReading';

/**
 * Lets the member capture a value in a sheet. Resolves to the new value once the sheet has closed, or to null if none
 * was stored. If she closes the sheet before the answer, an alert tells her of a refusal. If her session has expired,
 * the sheet opens again after the sign-in, with the values that she had typed.
 */
export async function captureValue(type: IndicationType, begun: Typed = {}): Promise<string | null> {
  const { title, name } = indicators[type];
  let typed = begun;
  const sent: Promise<Result>[] = [];
  const answers: Result[] = [];
  // Fetched while she types, so that "Add" need not wait for it.
  const stood = nullOnError('read_before', () => latestToday(type));
  await showSheet({
    title,
    content: (close) => (
      <CaptureForm
        type={type}
        begun={begun}
        close={close}
        send={async (values) => {
          typed = values;
          const storing = storeReading(type, typed, `Could not upload ${name} data at this time`, stood);
          sent.push(storing);
          const result = await storing;
          answers.push(result);
          // The sign-in is a page, and the sheet would cover it.
          if (result.status === 'signed out') close();
          return result;
        }}
      />
    ),
  });
  const isRead = answers.length === sent.length;
  // Only the last one can have been stored: the form comes back only after a refusal.
  const result = await sent.at(-1);
  if (!result) return null;
  const isSignedOut = result.status === 'signed out';
  if (!isRead) await showLateError(title, result);
  else if (isSignedOut) await AlertPage.showRefusal(title, result);
  return isSignedOut ? captureValue(type, typed) : (result.data ?? null);
}
