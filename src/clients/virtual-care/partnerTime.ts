import { Constants } from '../../core/Constants';
import { type Kind, moment } from '../../core/records';

/**
 * The practices are in southern Africa, wherever the member is. All are in one time zone, without daylight saving time.
 */
const ZONE = '+02:00';
const OFFSET = 2 * Constants.hour;

const hasZone = (time: string): boolean => /(Z|[+-]\d\d:?\d\d)$/i.test(time);

const withTime = (time: string): string => (time.length === 10 ? `${time}T00:00` : time);

/** Sent with milliseconds: in UTC if it came with a time zone, otherwise in the practice's local time. */
export const partnerTime: Kind<string | null> = {
  ...moment,
  write: (time) =>
    time && (hasZone(time) ? new Date(time).toISOString() : new Date(`${withTime(time)}Z`).toISOString().slice(0, -1)),
};

/** The timestamp of a local time at a practice. */
export const momentThere = (time: string): number => Date.parse(hasZone(time) ? time : withTime(time) + ZONE);

/** A timestamp as local time at a practice: "2027-01-22T09:30". */
export const clockThere = (instant: number): string => new Date(instant + OFFSET).toISOString().slice(0, 16);
