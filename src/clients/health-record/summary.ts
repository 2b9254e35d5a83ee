import { shareInFlight } from '../../core/shareInFlight';
import { reportFailure } from '../call';
import { callHealthRecord } from './requests';
import { readSummary } from './summary/Summary';

export const getSummaryData = shareInFlight(() =>
  reportFailure('phr_summary', callHealthRecord('summary', readSummary)),
);
