import { list, nested, or, record, required } from '../../../core/records';
import { orNothing, text } from '../kinds';

/** Entries of the member's health record. Dates stay texts, as they came. */

export class AdmissionProcedure extends record({
  id: or(text, 'No ID'),
  date: or(text, 'Unknown Date'),
  practitioner: or(text, 'No practitioner found'),
  authNumber: or(text, 'Unknown'),
  procedure: or(text, 'No procedure found'),
  location: or(text, 'No location found'),
  discipline: or(text, 'Unknown'),
  diagnosis: or(text, 'Unknown diagnosis'),
  icd10Code: or(text, 'Unknown'),
}) {}

export class Procedure extends record({ date: text, type: text, diagnosis: text, icd10Code: text }) {}

/** A consultation, with everything that was done in it. */
export class ProcedureCollection extends record({
  id: text,
  name: text,
  providerType: text,
  date: text,
  data: required(orNothing(list(nested(Procedure)))),
}) {}

export class MedicationItem extends record({ id: text, name: text, date: text, diagnosis: text, icd10Code: text }) {}

export class PathologyItem extends record({
  id: text,
  name: text,
  date: text,
  source: text,
  result: text,
  normalRange: text,
}) {}

export class ChronicMedication extends record({
  name: or(text, 'Name not found'),
  dosage: or(text, 'Unknown dosage'),
  frequency: or(text, 'Unknown'),
  date: or(text, 'Unknown'),
  provider: or(text, 'Provider not found'),
  status: or(text, 'Unknown'),
}) {}

export class ChronicCondition extends record({
  diagnosis: or(text, 'Unknown diagnosis'),
  icd10Code: or(text, 'Unknown'),
  medications: orNothing(list(nested(ChronicMedication))),
}) {}

export const NOT_CAPTURED = 'Not Captured';
const measured = or(text, NOT_CAPTURED);
const unit = or(text, '');

/** The measurements of one health screening. */
export class PhysicalScreeningDocument extends record({
  consultationId: text,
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
