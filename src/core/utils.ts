import { latin1, latin1Bytes } from './platform/latin1';
import type { KeyMap } from './records';
import { isKeyMap } from './records';
import { forMember } from './session';

const capitaliseFirstCharacter = (word: string): string => word.slice(0, 1).toUpperCase() + word.slice(1).toLowerCase();

/** "DU PLESSIS" as "Du Plessis"; inner blanks stay as they are. */
export const toSentenceCase = (words: string | null): string =>
  (words ?? '').trim().split(' ').map(capitaliseFirstCharacter).join(' ');

/**
 * Cards and messages print numbers in groups, and phones fill them in like that; a number that was copied may bring
 * marks that nobody sees. Back ends take none of it.
 */
export const withoutBlanks = (text: string): string => text.replace(/[\s\u200B-\u200F\u202A-\u202E\u2060-\u2069]/g, '');

/** The first character of every word, as it stands. */
export const toInitials = (words: string): string =>
  words
    .split(' ')
    // An emoji is two of a text's units.
    .map((word) => [...word.trim()][0] ?? '')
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

export const bytesToBase64 = (bytes: Uint8Array): string => btoa(latin1(bytes));

export const base64ToBytes = (base64: string): Uint8Array<ArrayBuffer> => latin1Bytes(atob(base64));

export const stringToBase64 = (text: string): string => bytesToBase64(new TextEncoder().encode(text));

/** The text in standard or address-safe base64, with or without its padding. Fails when it is neither, or no UTF-8. */
export function decodeBase64(base64: string): string {
  // No number of bytes has this length.
  if (base64.length % 4 === 1) throw new Error('Illegal base64url string!"');
  const bytes = base64ToBytes(base64.replaceAll('-', '+').replaceAll('_', '/'));
  return new TextDecoder('utf-8', { fatal: true }).decode(bytes);
}

/** The values of a link's query, the first one of each name. */
export function getParams(link: string): Record<string, string> {
  const query = new URLSearchParams(/\?([^#]*)/.exec(link)?.[1]);
  return Object.fromEntries([...query.keys()].map((name) => [name, query.get(name) ?? '']));
}

/** A new random identifier. */
export const uuid = (): string => crypto.randomUUID();

/** In milliseconds. */
export const pause = (time: number): Promise<void> => forMember(() => new Promise((end) => setTimeout(end, time)));

/** Ends with the work, or before it when that takes too long; the work goes on all the same. */
export async function waitAtMost(patience: number, work: Promise<unknown>): Promise<void> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const tooLong = new Promise((end) => {
    timer = setTimeout(end, patience);
  });
  await forMember(() => Promise.race([work, tooLong]).finally(() => clearTimeout(timer)));
}
