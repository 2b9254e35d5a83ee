import { nullOnError } from '../../../core/log/nullOnError';
import type { Submission } from '../../../forms/flow/Submission';
import { showRefusal } from '../../../forms/flow/showRefusal';
import { showSheet } from '../../../kit/prompts/showSheet';
import { CaptureForm } from './CaptureForm';
import type { Typed } from './captures';
import { type IndicationType, indicators } from './indicators';
import { latestToday, storeReading } from './storeReading';

/**
 * Lets the member capture a value in a sheet. Resolves to the new value once the sheet has closed, or to null if none
 * was stored. If she closes the sheet before she has read of a refusal, an alert tells her. If her session has expired,
 * the sheet opens again after the sign-in, with the values that she had typed.
 */
export async function captureValue(type: IndicationType, begun: Typed = {}): Promise<string | null> {
  const { title, name } = indicators[type];
  const tries: { typed: Typed; request: Submission }[] = [];
  // Fetched while she types, so that "Add" need not wait for it.
  const before = nullOnError('read_before', () => latestToday(type));
  await showSheet({
    title,
    content: (close) => (
      <CaptureForm
        type={type}
        begun={begun}
        close={close}
        send={(typed) => {
          const request = storeReading(type, typed, `Could not upload ${name} data at this time`, before);
          tries.push({ typed, request });
          // The sign-in is a page, and the sheet would cover it.
          void request.answer.then(({ status }) => status === 'signed out' && close());
          return request;
        }}
      />
    ),
  });
  // Only the last one can have been stored: the form comes back only after a refusal.
  const last = tries.at(-1);
  if (!last) return null;
  const { typed, request } = last;
  // An expired session closes the sheet by itself.
  const isLeft = request.result?.status !== 'signed out';
  const { status, data = null } = await request.answer;
  if (status === 'accepted') {
    void request.shown();
    return data;
  }
  if (request.isTold.latest) return null;
  const answer = await showRefusal(request, title, isLeft);
  return status === 'signed out' && answer !== null ? captureValue(type, typed) : null;
}
