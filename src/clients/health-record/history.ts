import type { Day } from '../../core/days';
import { keyMap, list, nested, record, required } from '../../core/records';
import {
  AdmissionProcedure,
  MedicationItem,
  PathologyItem,
  PhysicalScreeningDocument,
  ProcedureCollection,
} from './history/entries';
import { text } from './kinds';
import { callHealthRecord } from './requests';

class DateRange extends record({ dateFrom: text, dateTo: text }) {}

class MetaData extends record({ page: required(keyMap), dateRange: required(nested(DateRange)) }) {}

/** Every answer has this. Without a list the record never had an entry; an empty list means none in this period. */
const info = required(nested(MetaData));

export class Admission extends record({ info, data: list(nested(AdmissionProcedure)) }) {}
export class Consultation extends record({ info, data: list(nested(ProcedureCollection)) }) {}
class Medication extends record({ info, data: list(nested(MedicationItem)) }) {}
export class Pathology extends record({ info, data: list(nested(PathologyItem)) }) {}
class PhysicalScreening extends record({ info, data: list(nested(PhysicalScreeningDocument)) }) {}

/** Both days are included. */
export interface Period {
  dateFrom: Day;
  dateTo: Day;
}

/** Fetches a whole period as one page. */
const about = <R>(what: string, read: (body: string) => R, { dateFrom, dateTo }: Period, signal?: AbortSignal) =>
  callHealthRecord(`data/${what}`, read, { question: { limit: 1000, page: 1, dateFrom, dateTo }, signal });

export const getAdmissions = (period: Period, signal?: AbortSignal): Promise<Admission> =>
  about('admissions', (body) => Admission.fromJson(body), period, signal);

export const getConsultations = (period: Period, signal?: AbortSignal): Promise<Consultation> =>
  about('consultations', (body) => Consultation.fromJson(body), period, signal);

export const getPathologies = (period: Period, signal?: AbortSignal): Promise<Pathology> =>
  about('pathology', (body) => Pathology.fromJson(body), period, signal);

export const getMedications = async (period: Period, signal?: AbortSignal): Promise<MedicationItem[]> =>
  (await about('medications', (body) => Medication.fromJson(body), period, signal)).data ?? [];

export const getPhysicalScreenings = async (
  period: Period,
  signal?: AbortSignal,
): Promise<PhysicalScreeningDocument[]> =>
  (await about('physicalscreenings', (body) => PhysicalScreening.fromJson(body), period, signal)).data ?? [];
