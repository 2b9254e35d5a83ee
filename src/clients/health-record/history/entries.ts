import { type Kind, list, nested, record, required, text } from '../../../core/records';
import { orNothing, textOr } from '../kinds';

/** What the record holds of a member. Dates stay the texts that came. */

export class AdmissionProcedure extends record({
  id: textOr('No ID'),
  date: textOr('Unknown Date'),
  practitioner: textOr('No practitioner found'),
  authNumber: textOr('Unknown'),
  procedure: textOr('No procedure found'),
  location: textOr('No location found'),
  discipline: textOr('Unknown'),
  diagnosis: textOr('Unknown diagnosis'),
  icd10Code: textOr('Unknown'),
}) {}

export class Procedure extends record({ date: text, type: text, diagnosis: text, icd10Code: text }) {}

/** A consultation, with all that was done in it. */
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
  name: textOr('Name not found'),
  dosage: textOr('Unknown dosage'),
  frequency: textOr('Unknown'),
  date: textOr('Unknown'),
  provider: textOr('Provider not found'),
  status: textOr('Unknown'),
}) {}

export class ChronicCondition extends record({
  diagnosis: textOr('Unknown diagnosis'),
  icd10Code: textOr('Unknown'),
  medications: orNothing(list(nested(ChronicMedication))),
}) {}

export const NOT_CAPTURED = 'Not Captured';
const measured = textOr(NOT_CAPTURED);
const unit = textOr('');

/** The upper number with the stroke that parts it from the lower one. */
const systolic: Kind<string> = {
  ...measured,
  read: (value, where) => {
    const given = text.read(value, where);
    return given === null ? NOT_CAPTURED : `${given}/`;
  },
};

/** What one health screening has measured. */
export class PhysicalScreeningDocument extends record({
  consultationId: text,
  source: measured,
  date: measured,
  smokingStatus: measured,
  bloodPressureSystolic: systolic,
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
