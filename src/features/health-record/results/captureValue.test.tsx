import type { ReactElement } from 'react';
import type { Result } from '../../../core/models/Result';
import { RequestKind } from '../../../forms/flow/RequestKind';
import { submit } from '../../../forms/flow/submit';
import { AlertPage } from '../../../kit/prompts/AlertPage';
import { type SheetContent, showSheet } from '../../../kit/prompts/showSheet';
import type { CaptureForm } from './CaptureForm';
import { captureValue } from './captureValue';
import { storeReading } from './storeReading';

jest.mock('../../../kit/prompts/showSheet', () => ({ showSheet: jest.fn() }));
jest.mock('../../../kit/untilUserIdle', () => ({ untilUserIdle: jest.fn() }));
jest.mock('./storeReading', () => ({ storeReading: jest.fn() }));

test('tells the member that a value was refused even if she has closed the sheet', async () => {
  const told = jest.spyOn(AlertPage, 'showRefusal').mockClear().mockResolvedValue(null);
  const answer = Promise.withResolvers<Result>();
  jest.mocked(storeReading).mockReturnValue(submit(new RequestKind('reading', () => answer.promise), {}));
  jest.mocked(showSheet).mockImplementation(async ({ content }: SheetContent) => {
    const form = content(() => {}) as ReactElement<Parameters<typeof CaptureForm>[0]>;
    void form.props.send({ weight: '500', height: '180' });
  });
  const captured = captureValue('bmi');
  answer.resolve({ status: 'refused', message: 'Weight must be between 20 and 300 kg' });
  await captured;
  expect(told).toHaveBeenCalledTimes(1);
});
