import { leadingNumber } from '../../core/HealthValue';
import { type Kind, text } from '../../core/records';

/** The health record sends "nothing" in many forms. */
const isNothing = (value: unknown): boolean =>
  typeof value === 'object' ? Object.keys(value ?? {}).length === 0 : ['', '{}', '[]'].includes(String(value));

/** The same kind, but every form of "nothing" reads as null. */
export const orNothing = <T>(kind: Kind<T>): Kind<T> => ({
  ...kind,
  read: (value, where) => kind.read(isNothing(value) ? null : value, where),
});

/** A text of the health record. */
export const phrText = orNothing(text);

/**
 * A measurement. What was never measured comes as 0 or "NaN", also the lower number of a blood pressure: none of them can
 * really be 0. Any other text is kept, even if it isn't a number, such as "<3.0".
 */
export const clinicalValue: Kind<string | null> = {
  read: (value, where) => {
    const point = phrText.read(value, where);
    const isMeasured = point !== null && leadingNumber({ point }) !== 0 && !point.includes('NaN');
    return isMeasured ? point.replace(/\/0+(\.0*)?$/, '') : null;
  },
};
