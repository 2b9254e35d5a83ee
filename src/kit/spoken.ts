/** What a screen reader says of a row with several texts. */
export const spoken = (...texts: (string | null | undefined)[]): string => texts.filter(Boolean).join(' ');

/** A text above others of the same control: read as one line, their words must not run together. */
export const followed = (text: string): string => `${text} `;
