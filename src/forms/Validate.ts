const isLetters = (text: string): boolean => /^[a-z]+$/i.test(text);

/** Rules that pages outside a form ask for as well. Back ends take letters from a to z only. */
export const Validate = {
  /** "Van der Merwe-O'Brien" */
  isName: (text: string): boolean => isLetters(text.replace(/[-' ]/g, '')),

  isMultitext: (text: string): boolean => Validate.isName(text),

  /** At least three characters that begin with a letter; dots and underscores do not count. */
  isUsername: (text: string): boolean => text.length >= 3 && /^[a-z][a-z0-9]*$/i.test(text.replace(/[._]/g, '')),
};
