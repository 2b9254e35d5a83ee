import { anything, type Kind } from '../../../core/records';

/** A value that the partner sends as a number or as a text. */
export const asText: Kind<string | null> = {
  read: (value, where) => {
    const given = anything.read(value, where);
    return given === null ? null : String(given);
  },
};
