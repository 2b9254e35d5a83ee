import { type Kind, list, required } from '../../core/records';

/** A list. The partner sends null for an empty one; a reply without the key isn't an answer. */
export function listOrNone<T>(item: Kind<T>): Kind<NonNullable<T>[]> {
  const items = required(list(item));
  return { ...items, read: (value, where) => items.read(value === null ? [] : value, where) };
}
