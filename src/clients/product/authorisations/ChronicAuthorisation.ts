import { dependantCode } from '../../../core/memberNumber';
import { day, flag, list, moment, nested, record, required, text, whole } from '../../../core/records';

class Provider extends record({ practiceNumber: text, providerDisplay: text }) {}

class Diagnosis extends record({ diagnosisDisplay: text, diagnosisCode: text }) {}

class Medication extends record({
  nappiCode: text,
  medicationName: text,
  unit: text,
  status: text,
  startDate: required(day),
  /** The quantity for each month, from January on. */
  directions: required(list(whole)),
}) {}

/** One chronic condition and its medicine. */
export class MedicationAuthorization extends record({
  dependantCode,
  status: text,
  created: required(moment),
  provider: required(nested(Provider)),
  diagnosis: required(nested(Diagnosis)),
  isCondition: flag,
  /** Whether every scheme must pay for it by law. */
  isPMB: flag,
  medication: required(list(nested(Medication))),
}) {}

export class ChronicAuthorisation extends record({
  medicationAuthorizations: required(list(nested(MedicationAuthorization))),
  timestamp: whole,
}) {}
