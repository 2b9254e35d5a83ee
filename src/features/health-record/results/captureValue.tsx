import { nullOnError } from '../../../core/log/nullOnError';
import type { Submission } from '../../../forms/flow/Submission';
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
  const requests: Submission[] = [];
  let isOpen = true;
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
          const request = storeReading(type, typed, `Could not upload ${name} data at this time`, stood);
          requests.push(request);
          const result = await request.answer;
          if (isOpen) void request.told();
          // The sign-in is a page, and the sheet would cover it.
          if (result.status === 'signed out') close();
          return result;
        }}
      />
    ),
  });
  isOpen = false;
  // Only the last one can have been stored: the form comes back only after a refusal.
  const request = requests.at(-1);
  if (!request) return null;
  const isShown = request.result !== null;
  const result = await request.answer;
  const isSignedOut = result.status === 'signed out';
  if (!isShown) await showLateError(title, request);
  else if (isSignedOut) await AlertPage.showRefusal(title, result);
  return isSignedOut ? captureValue(type, typed) : (result.data ?? null);
}
