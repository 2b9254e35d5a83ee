/** A line may end after each slash, as in "Provider/Facility". */
export const breakable = (text: string): string => text.replaceAll('/', '/\u200B');
