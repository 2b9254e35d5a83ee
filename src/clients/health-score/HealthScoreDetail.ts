import { numberIn } from '../../core/HealthValue';
import { anything, type Kind, list, moment, nested, or, own, record, required, text, whole } from '../../core/records';
import { configuration } from '../../core/Variables';

class BiometricDataPoint extends record({ biometric: text, score: anything }) {}

class HealthScoreNudge extends record({ name: text, message: text, nudgeType: text }) {}

class HealthScoreHistory extends record({ id: text, dateCalculated: moment, healthScore: whole }) {}

/** The partner sends it as a number or as a text. Nothing else may pass for a score, least of all for one of 0. */
const score: Kind<number | null> = { read: (value) => numberIn(String(value)), write: (value) => value };

const sentence = or(text, '');

/** The measured values that a score must rest on to be shown: of each group of alternatives, such as "bmi,weight", one. */
function requiredGroups(): string[][] {
  const groups = own(configuration().ombrixConfig, 'requiredBiometricDataPoints');
  return Array.isArray(groups) ? groups.map((group) => String(group).toLowerCase().split(',')) : [];
}

/** A member's health score, what it rests on, and the earlier ones. */
export class HealthScoreDetail extends record({
  patientId: text,
  legalReferenceNumber: text,
  healthScoreId: text,
  dateCalculated: moment,
  healthScore: required(score),
  /** How the score compares with others. */
  benchmark: sentence,
  totalDataPoints: anything,
  conditionsWithMatchedMedication: anything,
  conditionsWithoutMedication: anything,
  biometricDataPoints: list(nested(BiometricDataPoint)),
  healthScoreNudges: list(nested(HealthScoreNudge)),
  healthScoreHistory: list(nested(HealthScoreHistory)),
}) {
  /** Whether the score rests on too little to be shown. */
  get hide(): boolean {
    const measured = this.biometricDataPoints?.map(({ biometric }) => biometric?.toLowerCase()) ?? [];
    return !requiredGroups().every((group) => group.some((alternative) => measured.includes(alternative)));
  }
}
