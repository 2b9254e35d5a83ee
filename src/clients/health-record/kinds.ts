import { type Kind, text } from '../../core/records';

/** The health record has many ways of sending nothing. */
const isNothing = (value: unknown): boolean =>
  typeof value === 'object' ? Object.keys(value ?? {}).length === 0 : ['', '{}', '[]'].includes(String(value));

/** The same kind; each way of sending nothing reads as null. */
export const orNothing = <T>(kind: Kind<T>): Kind<T> => ({
  ...kind,
  read: (value, where) => kind.read(isNothing(value) ? null : value, where),
});

/** A text, or these words where it is missing. An empty one stays. */
export const textOr = (words: string): Kind<string> => ({
  read: (value, where) => text.read(value, where) ?? words,
  write: (value) => value,
});
