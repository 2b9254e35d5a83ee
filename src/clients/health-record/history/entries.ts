import { list, nested, or, record, required } from '../../../core/records';
import { orNothing, recordText } from '../kinds';

/** Entries of the member's health record. Dates stay texts, as they came. */

export class AdmissionProcedure extends record({
  id: or(recordText, 'No ID'),
  date: or(recordText, 'Unknown Date'),
  practitioner: or(recordText, 'No practitioner found'),
  authNumber: or(recordText, 'Unknown'),
  procedure: or(recordText, 'No procedure found'),
  location: or(recordText, 'No location found'),
  discipline: or(recordText, 'Unknown'),
  diagnosis: or(recordText, 'Unknown diagnosis'),
  icd10Code: or(recordText, 'Unknown'),
}) {}

export class Procedure extends record({
  date: recordText,
  type: recordText,
  diagnosis: recordText,
  icd10Code: recordText,
}) {}

/** A consultation, with everything that was done in it. */
export class ProcedureCollection extends record({
  id: recordText,
  name: recordText,
  providerType: recordText,
  date: recordText,
  data: required(orNothing(list(nested(Procedure)))),
}) {}

export class MedicationItem extends record({
  id: recordText,
  name: recordText,
  date: recordText,
  diagnosis: recordText,
  icd10Code: recordText,
}) {}

export class PathologyItem extends record({
  id: recordText,
  name: recordText,
  date: recordText,
  source: recordText,
  result: recordText,
  normalRange: recordText,
}) {}

export class ChronicMedication extends record({
  name: or(recordText, 'Name not found'),
  dosage: or(recordText, 'Unknown dosage'),
  frequency: or(recordText, 'Unknown'),
  date: or(recordText, 'Unknown'),
  provider: or(recordText, 'Provider not found'),
  status: or(recordText, 'Unknown'),
}) {}

export class ChronicCondition extends record({
  diagnosis: or(recordText, 'Unknown diagnosis'),
  icd10Code: or(recordText, 'Unknown'),
  medications: orNothing(list(nested(ChronicMedication))),
}) {}

export const NOT_CAPTURED = 'Not Captured';
const measured = or(recordText, NOT_CAPTURED);
const unit = or(recordText, '');

/** The measurements of one health screening. */
export class PhysicalScreeningDocument extends record({
  consultationId: recordText,
  source: measured,
  date: measured,
  smokingStatus: measured,
  bloodPressureSystolic: measured,
  bloodPressureDiastolic: unit,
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
