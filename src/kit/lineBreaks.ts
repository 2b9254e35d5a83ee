import { shortNames } from '../core/days';

const units = ['mg', 'ml', 'cm', 'km', 'kg', 'mmHg', 'mmol/L'].join('|');
const months = shortNames.join('|');

/** "500 mg", "8 March", "13 Jan 2027" and "012 000 1000". Longer ones might not fit on a line. */
const values = new RegExp(`\\d (?:${units})\\b|\\d (?:${months})(?: \\d{4}|[a-z]*)|\\d(?: \\d{3,4}){1,2}(?!\\d)`, 'g');

/** Keeps each value on one line. */
export const joinValues = (text: string): string => text.replace(values, (value) => value.replaceAll(' ', '\u00A0'));

/** Allows a line break after each slash, as in "Provider/Facility". */
export const breakAtSlashes = (text: string): string => text.replaceAll('/', '/\u200B');

/** How many letters of normal size fit on any line. */
const LINE = 32;

/**
 * Allows "naledi.mokwena@example.co.za" to break after "naledi." and "@" if it may be too long for a line. Its site stays
 * whole, to be read at a glance.
 */
export const breakEmails = (text: string, scale: number): string =>
  text.replace(/(\S+@)(\S+)/g, (address, name: string, site: string) =>
    address.length * scale > LINE ? name.replace(/[.@]/g, '$&\u200B') + site : address,
  );
