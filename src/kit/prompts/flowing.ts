/** Removes line breaks within a sentence. They were made for one width of screen. */
export const flowing = (text: string): string => text.replace(/ *\n *(?=[a-z])/g, ' ');
