import { type Kind, text } from '../../../core/records';
import { toName } from '../../../core/utils';

const cased = (words: string | null): string | null => (words === null ? null : toName(words));

/** The administrator sends names in capitals. */
export const sentenceCase: Kind<string | null> = {
  read: (value, where) => cased(text.read(value, where)),
  write: cased,
};

/** Kept as it came, and converted only when it is sent. */
export const writtenInSentenceCase: Kind<string | null> = { ...text, write: cased };
