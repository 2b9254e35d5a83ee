import { DateUtil, timestampOf } from '../../../core/dates';
import { flag, type Kind, list, nested, record, required, text, whole } from '../../../core/records';
import {
  AdmissionProcedure,
  ChronicCondition,
  MedicationItem,
  PathologyItem,
  PhysicalScreeningDocument,
  ProcedureCollection,
} from '../history/entries';
import { orNothing } from '../kinds';
import { SummaryIndication } from './SummaryIndication';
import { WearableCollectionMeasurements, type WearableModel, wearableModel } from './WearableModel';

/** How each source of the record answered: "ok", or an error. */
class SummaryStatus extends record({
  healthscore: text,
  wearable: text,
  consultations: text,
  physicalScreening: text,
  virtualScreening: text,
  pathology: text,
  admissions: text,
  indications: text,
  medications: text,
  hasLinkedWearables: text,
  chronicConditions: text,
}) {}

/** The fitness device with its latest measurements. */
interface Device extends WearableModel {
  /** "3 Feb 2026" */
  lastUpdated: string | null;
}

/** Null without a device, or while it hasn't measured anything. */
const device: Kind<Device | null> = {
  read: (value, where) => {
    const point = WearableCollectionMeasurements.fromMap(value, where);
    const lastUpdated = point.date && DateUtil.timestampToDate(timestampOf(point.date), 'D MMM YYYY');
    return point.measurements && { ...wearableModel([{ date: null, point }]), lastUpdated };
  },
  write: (value) => value,
};

/** The newest entries of each kind. Null means that there are none. */
class SummaryReply extends record({
  status: required(nested(SummaryStatus)),
  currentHealthScore: orNothing(whole),
  currentHealthScoreComment: orNothing(text),
  medicationDisclaimer: orNothing(text),
  hasLinkedWearables: orNothing(flag),
  wearable: device,
  admissions: orNothing(list(nested(AdmissionProcedure))),
  consultations: orNothing(list(nested(ProcedureCollection))),
  pathology: orNothing(list(nested(PathologyItem))),
  medications: orNothing(list(nested(MedicationItem))),
  chronicConditions: orNothing(list(nested(ChronicCondition))),
  indications: orNothing(list(nested(SummaryIndication))),
  physicalScreenings: orNothing(nested(PhysicalScreeningDocument)),
}) {}

/**
 * One part of the record. "none" means that it is empty; "not read" means that its source failed, so it may have
 * entries.
 */
export type Part<T> = T | 'none' | 'not read';

const partOf = <T>(told: T | null, status: string | null): Part<T> =>
  told ?? (!status || status === 'ok' ? 'none' : 'not read');

/** An overview of the member's health. */
export type Summary = ReturnType<typeof readSummary>;

export function readSummary(json: string) {
  const { status, ...told } = SummaryReply.fromJson(json);
  return {
    currentHealthScore: told.currentHealthScore,
    currentHealthScoreComment: told.currentHealthScoreComment,
    medicationDisclaimer: told.medicationDisclaimer,
    hasLinkedWearables: partOf(told.hasLinkedWearables || null, status.hasLinkedWearables),
    wearable: partOf(told.wearable, status.wearable),
    admissions: partOf(told.admissions, status.admissions),
    consultations: partOf(told.consultations, status.consultations),
    pathology: partOf(told.pathology, status.pathology),
    medications: partOf(told.medications, status.medications),
    chronicConditions: partOf(told.chronicConditions, status.chronicConditions),
    indications: partOf(told.indications, status.indications),
    physicalScreenings: partOf(told.physicalScreenings, status.physicalScreening),
  };
}
