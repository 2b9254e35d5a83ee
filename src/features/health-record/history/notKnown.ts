/** Stands where the record has no word: an entry without one could neither be read nor heard. */
export const NOT_KNOWN = 'Not known';
