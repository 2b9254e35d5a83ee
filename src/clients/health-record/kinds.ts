import { type HealthValue, leadingNumber } from '../../core/HealthValue';
import { type Kind, text } from '../../core/records';

/** The health record sends "nothing" in many forms. */
const isNothing = (value: unknown): boolean =>
  typeof value === 'object' ? Object.keys(value ?? {}).length === 0 : ['', '{}', '[]'].includes(String(value));

/** The same kind, but every form of "nothing" reads as null. */
export const orNothing = <T>(kind: Kind<T>): Kind<T> => ({
  ...kind,
  read: (value, where) => kind.read(isNothing(value) ? null : value, where),
});

/** A text of the health record. */
export const phrText = orNothing(text);

/** The record sends 0 for a value that was never measured. None of these clinical values can really be 0. */
export const withoutZero = <V extends HealthValue>(value: V): V =>
  leadingNumber(value) === 0 ? { ...value, point: null } : value;
