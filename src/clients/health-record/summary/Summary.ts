import { formatDate } from '../../../core/dates';
import { LogUtils } from '../../../core/log/LogUtils';
import { flag, type Kind, keyMap, list, nested, own, parseJson, required, whole } from '../../../core/records';
import {
  AdmissionProcedure,
  ChronicCondition,
  MedicationItem,
  PathologyItem,
  PhysicalScreeningDocument,
  ProcedureCollection,
} from '../history/entries';
import { orNothing, phrText } from '../kinds';
import { SummaryIndication } from './SummaryIndication';
import { WearableCollectionMeasurements, type WearableModel, wearableModel } from './WearableModel';

/** The fitness device with its latest measurements. */
interface Device extends WearableModel {
  /** "3 Feb 2026" */
  lastUpdated: string | null;
}

/** Null while the device hasn't measured anything. */
const device: Kind<Device | null> = {
  read: (value, where) => {
    const point = nested(WearableCollectionMeasurements).read(value, where);
    if (!point?.measurements) return null;
    return { ...wearableModel([{ date: null, point }]), lastUpdated: formatDate(point.date) || null };
  },
};

/** True, or null if no device is linked. */
const isLinked: Kind<true | null> = { ...flag, read: (value, where) => flag.read(value, where) || null };

/**
 * One part of the record. "none" means that it is empty; "not read" means that its source failed or sent something
 * unreadable, so it may have entries.
 */
export type Part<T> = T | 'none' | 'not read';

/** An overview of the member's health. */
export type Summary = ReturnType<typeof readSummary>;

/** Each part is read by itself: one that can't be read must not hide the others. */
export function readSummary(json: string) {
  const reply = required(keyMap).read(parseJson(json), '');
  /** How each source answered: "ok", or an error. */
  const status = required(keyMap).read(own(reply, 'status'), 'status');
  const read = <T, O>(name: string, kind: Kind<T>, otherwise: O): T | O => {
    try {
      return orNothing(kind).read(own(reply, name), name);
    } catch (error) {
      void LogUtils.log('phr_summary', error);
      return otherwise;
    }
  };
  const part = <T>(name: string, kind: Kind<T | null>, source = name): Part<T> =>
    read(name, kind, 'not read' as const) ?? ((own(status, source) || 'ok') === 'ok' ? 'none' : 'not read');
  return {
    currentHealthScore: read('currentHealthScore', whole, null),
    currentHealthScoreComment: read('currentHealthScoreComment', phrText, null),
    medicationDisclaimer: read('medicationDisclaimer', phrText, null),
    hasLinkedWearables: part('hasLinkedWearables', isLinked),
    wearable: part('wearable', device),
    admissions: part('admissions', list(nested(AdmissionProcedure))),
    consultations: part('consultations', list(nested(ProcedureCollection))),
    pathology: part('pathology', list(nested(PathologyItem))),
    medications: part('medications', list(nested(MedicationItem))),
    chronicConditions: part('chronicConditions', list(nested(ChronicCondition))),
    indications: part('indications', list(nested(SummaryIndication))),
    physicalScreenings: part('physicalScreenings', nested(PhysicalScreeningDocument), 'physicalScreening'),
  };
}
