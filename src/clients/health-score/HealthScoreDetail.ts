import { parseNumber } from '../../core/numbers';
import { anything, isDate, type Kind, list, nested, or, own, record, required, text } from '../../core/records';
import { configuration } from '../../core/Variables';

class BiometricDataPoint extends record({ biometric: text, score: anything }) {}

class HealthScoreNudge extends record({ name: text, message: text, nudgeType: text }) {}

/** The partner sends a number or a text. Anything else must not be read as a score, least of all as 0. */
const score: Kind<number | null> = { read: (value) => parseNumber(String(value)) };

/** Null when it can't be read: the date of an earlier score must not hide the present one. */
const date: Kind<string | null> = {
  read: (value) => (isDate(String(value)) ? String(value) : null),
};

class HealthScoreHistory extends record({ id: text, dateCalculated: date, healthScore: score }) {}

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
  dateCalculated: date,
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
