import { type Kind, list, required } from '../../core/records';

/** Many of a kind. Of none the partner sends null; what lacks the key altogether is no answer. */
export function listOrNone<T>(item: Kind<T>): Kind<NonNullable<T>[]> {
  const items = required(list(item));
  return { ...items, read: (value, where) => items.read(value === null ? [] : value, where) };
}
