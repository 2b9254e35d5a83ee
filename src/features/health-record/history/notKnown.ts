/** Shown where the record has no text. A screen reader would skip an empty title. */
export const NOT_KNOWN = 'Not known';
