import type { ReactElement } from 'react';
import appConfig from '../../../../config/editions/kelo/appconfig.json';
import { Config } from '../../../core/config/Config';
import type { Result } from '../../../core/models/Result';
import { Variables } from '../../../core/Variables';
import { RequestKind } from '../../../forms/flow/RequestKind';
import { submit } from '../../../forms/flow/submit';
import { AlertPage } from '../../../kit/prompts/AlertPage';
import { type SheetContent, showSheet } from '../../../kit/prompts/showSheet';
import type { CaptureForm } from './CaptureForm';
import { captureValue } from './captureValue';
import { storeReading } from './storeReading';

jest.mock('../../../kit/prompts/showSheet', () => ({ showSheet: jest.fn() }));
jest.mock('../../../kit/untilUserIdle', () => ({ untilUserIdle: jest.fn() }));
jest.mock('../../../forms/flow/hasRead', () => ({ hasRead: async () => true }));
jest.mock('./storeReading', () => ({ storeReading: jest.fn() }));

test.each<[string, Result, number | null, sheets: number]>([
  ['a refusal, even if she has closed the sheet', { status: 'refused', message: 'Too heavy' }, 0, 1],
  ['an expired session, and the sheet opens again', { status: 'signed out', message: null }, 0, 2],
  ['an expired session; if she goes "back", no sheet opens', { status: 'signed out', message: null }, null, 1],
])('tells the member of %s', async (_, result, read, sheets) => {
  Variables.config = Config.fromMap(appConfig);
  const told = jest.spyOn(AlertPage, 'showRefusal').mockReset().mockResolvedValue(read);
  const answer = Promise.withResolvers<Result>();
  const reading = new RequestKind('reading', () => answer.promise);
  jest.mocked(storeReading).mockImplementation(() => submit(reading, {}));
  jest.mocked(showSheet).mockReset().mockResolvedValue();
  jest.mocked(showSheet).mockImplementationOnce(async ({ content }: SheetContent) => {
    const form = content(() => {}) as ReactElement<Parameters<typeof CaptureForm>[0]>;
    form.props.send({ weight: '500', height: '180' });
  });
  const captured = captureValue('bmi');
  answer.resolve(result);
  expect(await captured).toBeNull();
  expect(told).toHaveBeenCalledTimes(1);
  expect(showSheet).toHaveBeenCalledTimes(sheets);
});
