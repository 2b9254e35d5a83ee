import type { Kind } from '../../../core/records';

/** A value that the partner sends as a number or as a text. */
export const asText: Kind<string | null> = {
  read: (value) => (value === null || value === undefined ? null : String(value)),
};
