/** Allows a line break after each slash, as in "Provider/Facility". */
export const breakAtSlashes = (text: string): string => text.replaceAll('/', '/\u200B');
