import { latin1, latin1Bytes } from './platform/latin1';
import type { KeyMap } from './records';
import { isKeyMap } from './records';
import { forMember } from './session';

const capitaliseFirstCharacter = (word: string): string => word.slice(0, 1).toUpperCase() + word.slice(1).toLowerCase();

/** "DU PLESSIS" becomes "Du Plessis". Inner spaces stay. */
export const toSentenceCase = (words: string | null): string =>
  (words ?? '').trim().split(' ').map(capitaliseFirstCharacter).join(' ');

/** "ANNE-MARIE NEL" becomes "Anne-Marie Nel". */
export const toName = (words: string | null): string =>
  toSentenceCase(words).replace(/-./g, (start) => start.toUpperCase());

/** Whether one of the texts contains what a search asks for, in capitals or not. An empty search finds everything. */
export const matchesSearch = (wanted: string, ...texts: readonly (string | null | undefined)[]): boolean =>
  texts.some((text) => (text ?? '').toLowerCase().includes(wanted.toLowerCase()));

/**
 * Cards and messages print numbers in groups, and autofill copies the spaces. Copied numbers may also hold invisible
 * characters. Back ends accept neither.
 */
export const withoutBlanks = (text: string): string => text.replace(/[\s\u200B-\u200F\u202A-\u202E\u2060-\u2069]/g, '');

/** The first character of every word, as it stands. */
export const toInitials = (words: string): string =>
  words
    .split(' ')
    // Spread, because an emoji is two UTF-16 units.
    .map((word) => [...word.trim()][0] ?? '')
    .join('');

/** A copy of a request body without null values, also in nested objects and lists. */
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

/** Reads standard and URL-safe base64, with or without padding. Fails if the result isn't UTF-8. */
export function decodeBase64(base64: string): string {
  // No base64 text has this length.
  if (base64.length % 4 === 1) throw new Error('Illegal base64url string!"');
  const bytes = base64ToBytes(base64.replaceAll('-', '+').replaceAll('_', '/'));
  return new TextDecoder('utf-8', { fatal: true }).decode(bytes);
}

/** The query parameters of a link. If a name repeats, the first value counts. */
export function getParams(link: string): Record<string, string> {
  const query = new URLSearchParams(/\?([^#]*)/.exec(link)?.[1]);
  return Object.fromEntries([...query.keys()].map((name) => [name, query.get(name) ?? '']));
}

export const uuid = (): string => crypto.randomUUID();

/** In milliseconds. */
export const pause = (time: number): Promise<void> => forMember(() => new Promise((end) => setTimeout(end, time)));

/** Resolves when the work ends, or after `milliseconds`. The work itself continues. */
export async function waitAtMost(milliseconds: number, work: Promise<unknown>): Promise<void> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const tooLong = new Promise((end) => {
    timer = setTimeout(end, milliseconds);
  });
  await forMember(() => Promise.race([work, tooLong]).finally(() => clearTimeout(timer)));
}
