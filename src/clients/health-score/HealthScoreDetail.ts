import { parseNumber } from '../../core/HealthValue';
import { anything, type Kind, list, moment, nested, or, own, record, required, text, whole } from '../../core/records';
import { configuration } from '../../core/Variables';

class BiometricDataPoint extends record({ biometric: text, score: anything }) {}

class HealthScoreNudge extends record({ name: text, message: text, nudgeType: text }) {}

class HealthScoreHistory extends record({ id: text, dateCalculated: moment, healthScore: whole }) {}

/** The partner sends a number or a text. Anything else must not be read as a score, least of all as 0. */
const score: Kind<number | null> = { read: (value) => parseNumber(String(value)), write: (value) => value };

const sentence = or(text, '');

/**
 * The measurements that a score needs before it may be shown. A group such as "bmi,weight" lists alternatives, of which
 * one is enough.
 */
function requiredGroups(): string[][] {
  const groups = own(configuration().ombrixConfig, 'requiredBiometricDataPoints');
  return Array.isArray(groups) ? groups.map((group) => String(group).toLowerCase().split(',')) : [];
}

/** A member's health score, what it is based on, and the earlier scores. */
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
  /** Whether the score is based on too few measurements to be shown. */
  get hide(): boolean {
    const measured = this.biometricDataPoints?.map(({ biometric }) => biometric?.toLowerCase()) ?? [];
    return !requiredGroups().every((group) => group.some((alternative) => measured.includes(alternative)));
  }
}
