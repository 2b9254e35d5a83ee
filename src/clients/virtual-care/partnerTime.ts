import { Constants } from '../../core/Constants';
import { type Kind, moment } from '../../core/records';

/** The practices are in southern Africa, wherever the member is. It has one zone, and no summer time. */
const ZONE = '+02:00';
const AHEAD = 2 * Constants.hour;

const hasZone = (time: string): boolean => /(Z|[+-]\d\d:?\d\d)$/i.test(time);

const withTime = (time: string): string => (time.length === 10 ? `${time}T00:00` : time);

/** Goes out with its milliseconds: in UTC where it came with a zone, else as the clock there shows it. */
export const partnerTime: Kind<string | null> = {
  ...moment,
  write: (time) =>
    time && (hasZone(time) ? new Date(time).toISOString() : new Date(`${withTime(time)}Z`).toISOString().slice(0, -1)),
};

/** When it is so late at a practice. */
export const momentThere = (time: string): number => Date.parse(hasZone(time) ? time : withTime(time) + ZONE);

/** "2027-01-22T09:30", as the clock of a practice shows a moment. */
export const clockThere = (instant: number): string => new Date(instant + AHEAD).toISOString().slice(0, 16);
