import { list, nested, or, record, required } from '../../../core/records';
import { clinicalValue, orNothing, phrText } from '../kinds';

/** Entries of the member's health record. Dates stay texts, as they came. */

export class AdmissionProcedure extends record({
  id: or(phrText, 'No ID'),
  date: or(phrText, 'Unknown Date'),
  practitioner: or(phrText, 'No practitioner found'),
  authNumber: or(phrText, 'Unknown'),
  procedure: or(phrText, 'No procedure found'),
  location: or(phrText, 'No location found'),
  discipline: or(phrText, 'Unknown'),
  diagnosis: or(phrText, 'Unknown diagnosis'),
  icd10Code: or(phrText, 'Unknown'),
}) {}

export class Procedure extends record({ date: phrText, type: phrText, diagnosis: phrText, icd10Code: phrText }) {}

/** A consultation, with everything that was done in it. */
export class ProcedureCollection extends record({
  id: phrText,
  name: phrText,
  providerType: phrText,
  date: phrText,
  data: required(orNothing(list(nested(Procedure)))),
}) {}

export class MedicationItem extends record({
  id: phrText,
  name: phrText,
  date: phrText,
  diagnosis: phrText,
  icd10Code: phrText,
}) {}

export class PathologyItem extends record({
  id: phrText,
  name: phrText,
  date: phrText,
  source: phrText,
  result: phrText,
  normalRange: phrText,
}) {}

export class ChronicMedication extends record({
  name: or(phrText, 'Name not found'),
  dosage: or(phrText, 'Unknown dosage'),
  frequency: or(phrText, 'Unknown'),
  date: or(phrText, 'Unknown'),
  provider: or(phrText, 'Provider not found'),
  status: or(phrText, 'Unknown'),
}) {}

export class ChronicCondition extends record({
  diagnosis: or(phrText, 'Unknown diagnosis'),
  icd10Code: or(phrText, 'Unknown'),
  medications: orNothing(list(nested(ChronicMedication))),
}) {}

export const NOT_CAPTURED = 'Not Captured';
const told = or(phrText, NOT_CAPTURED);
const measured = or(clinicalValue, NOT_CAPTURED);
const unit = or(phrText, '');

/** The measurements of one health screening. */
export class PhysicalScreeningDocument extends record({
  consultationId: phrText,
  source: told,
  date: told,
  smokingStatus: told,
  bloodPressureSystolic: measured,
  bloodPressureDiastolic: or(clinicalValue, ''),
  bloodPressureUnit: unit,
  glucose: measured,
  glucoseUnit: unit,
  cholesterol: measured,
  cholesterolUnit: unit,
  bmi: measured,
  bmiUnit: unit,
  bodyFat: measured,
  weight: measured,
  weightUnit: unit,
  height: measured,
  heightUnit: unit,
  hipCircumference: measured,
  hipCircumferenceUnit: unit,
  waistSize: measured,
  waistSizeUnit: unit,
}) {}
