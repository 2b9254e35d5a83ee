import { type HealthValue, leadingNumber } from '../../core/HealthValue';
import type { Kind } from '../../core/records';

/** The health record has many ways of sending nothing. */
const isNothing = (value: unknown): boolean =>
  typeof value === 'object' ? Object.keys(value ?? {}).length === 0 : ['', '{}', '[]'].includes(String(value));

/** The same kind; each way of sending nothing reads as null. */
export const orNothing = <T>(kind: Kind<T>): Kind<T> => ({
  ...kind,
  read: (value, where) => kind.read(isNothing(value) ? null : value, where),
});

/** Where nothing was measured the record sends a 0, which none of its clinical values can be. */
export const withoutZero = <V extends HealthValue>(value: V): V =>
  leadingNumber(value) === 0 ? { ...value, point: null } : value;
