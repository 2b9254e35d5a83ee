import type { KeyMap } from './records';
import { isKeyMap } from './records';

const capitaliseFirstCharacter = (word: string): string => word.slice(0, 1).toUpperCase() + word.slice(1).toLowerCase();

/** "DU PLESSIS" as "Du Plessis"; inner blanks stay as they are. */
export const toSentenceCase = (words: string | null): string =>
  (words ?? '').trim().split(' ').map(capitaliseFirstCharacter).join(' ');

/** The first character of every word, as it stands. */
export const toInitials = (words: string): string =>
  words
    .split(' ')
    .map((word) => word.trim().slice(0, 1))
    .join('');

/** A copy of a request body without its null values, also inside maps and lists. */
export function removeNullValues(map: KeyMap): KeyMap {
  const cleaned = (value: unknown): unknown => {
    if (Array.isArray(value))
      return value.filter(isPresent).map((item) => (isKeyMap(item) ? removeNullValues(item) : item));
    return isKeyMap(value) ? removeNullValues(value) : value;
  };
  return Object.fromEntries(
    Object.entries(map)
      .filter(([, value]) => isPresent(value))
      .map(([key, value]) => [key, cleaned(value)]),
  );
}

const isPresent = (value: unknown): boolean => value !== null && value !== undefined;

/** A new random identifier. */
export const uuid = (): string => crypto.randomUUID();
