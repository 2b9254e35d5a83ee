/** What a screen reader says of a row with several texts. */
export const spoken = (...texts: (string | null | undefined)[]): string => texts.filter(Boolean).join(', ');
