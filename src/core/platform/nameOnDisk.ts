/** Titles and names from outside as file names: one that cannot leave its folder or be refused there. */
// biome-ignore lint/suspicious/noControlCharactersInRegex: they are what must go
export const nameOnDisk = (name: string): string => name.replace(/^\.|[/\\\u0000-\u001f\u007f]/g, '_');
