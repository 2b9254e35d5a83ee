/** A safe file name for a title from outside: it can't lead out of its folder, and the system accepts it. */
// biome-ignore lint/suspicious/noControlCharactersInRegex: they are what must go
export const safeFileName = (name: string): string => name.replace(/^\.|[/\\\u0000-\u001f\u007f]/g, '_');
