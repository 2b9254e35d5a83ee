import type { Kind } from '../../core/records';

/** The health record has many ways of sending nothing. */
const isNothing = (value: unknown): boolean =>
  typeof value === 'object' ? Object.keys(value ?? {}).length === 0 : ['', '{}', '[]'].includes(String(value));

/** The same kind; each way of sending nothing reads as null. */
export const orNothing = <T>(kind: Kind<T>): Kind<T> => ({
  ...kind,
  read: (value, where) => kind.read(isNothing(value) ? null : value, where),
});
