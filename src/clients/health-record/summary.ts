import { reportFailure } from '../call';
import { callHealthRecord } from './requests';
import { readSummary, type Summary } from './summary/Summary';

export const getSummaryData = (_?: undefined, signal?: AbortSignal): Promise<Summary> =>
  reportFailure('phr_summary', callHealthRecord('summary', readSummary, { signal }));
