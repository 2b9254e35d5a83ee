/** Allows a line break after each slash, as in "Provider/Facility". */
export const breakable = (text: string): string => text.replaceAll('/', '/\u200B');
