/** Removes line breaks within a sentence. They were made for one width of screen. */
export const unwrapLines = (text: string): string => text.replace(/ *\n *(?=[a-z])/g, ' ');
