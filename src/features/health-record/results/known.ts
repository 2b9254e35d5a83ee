import { type HealthValue, leadingNumber } from '../../../core/HealthValue';

/** Where nothing was measured the record sends a 0, which none of its clinical values can be. */
export const known = (value: HealthValue): HealthValue =>
  leadingNumber(value) === 0 ? { ...value, point: null } : value;
