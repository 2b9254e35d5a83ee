import { watch } from '../ask';
import { askHealthRecord } from './requests';
import { readSummary, type Summary } from './summary/Summary';

export const getSummaryData = (_?: undefined, signal?: AbortSignal): Promise<Summary> =>
  watch('phr_summary', askHealthRecord('summary', readSummary, { signal }));
