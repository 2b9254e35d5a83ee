/** Line breaks within a sentence were set for one width of screen. */
export const flowing = (text: string): string => text.replace(/ *\n *(?=[a-z])/g, ' ');
