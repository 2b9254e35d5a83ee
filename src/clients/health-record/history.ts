import type { DateRange } from '../../core/days';
import { type Kind, keyMap, list, nested, record, required } from '../../core/records';
import {
  AdmissionProcedure,
  MedicationItem,
  PathologyItem,
  PhysicalScreeningDocument,
  ProcedureCollection,
} from './history/entries';
import { phrText } from './kinds';
import { callHealthRecord } from './requests';

class Dates extends record({ dateFrom: phrText, dateTo: phrText }) {}

class MetaData extends record({ page: required(keyMap), dateRange: required(nested(Dates)) }) {}

/** The entries of a period. Null means that the record never had any, an empty list that this period has none. */
export interface HistoryEntries<T> {
  data: readonly T[] | null;
}

/** How to fetch one list of the record. A whole period comes as one page. */
function historyOf<T>(name: string, entry: Kind<T>) {
  const Reply = record({ info: required(nested(MetaData)), data: list(entry) });
  return ({ from, to }: DateRange, signal?: AbortSignal): Promise<HistoryEntries<NonNullable<T>>> =>
    callHealthRecord(`data/${name}`, (body) => Reply.fromJson(body), {
      question: { limit: 1000, page: 1, dateFrom: from, dateTo: to },
      signal,
    });
}

export const getAdmissions = historyOf('admissions', nested(AdmissionProcedure));
export const getConsultations = historyOf('consultations', nested(ProcedureCollection));
export const getPathologies = historyOf('pathology', nested(PathologyItem));
export const getMedications = historyOf('medications', nested(MedicationItem));
export const getPhysicalScreenings = historyOf('physicalscreenings', nested(PhysicalScreeningDocument));
