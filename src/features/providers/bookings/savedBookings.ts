import { Booking } from '../../../clients/virtual-care/bookings/Booking';
import { clockThere, momentThere } from '../../../clients/virtual-care/partnerTime';
import { Constants } from '../../../core/Constants';
import { DateUtil, localTime } from '../../../core/dates';
import type { Day } from '../../../core/days';
import { formatDay } from '../../../core/days';
import { nullOnError } from '../../../core/log/nullOnError';
import { Observer } from '../../../core/Observer';
import type { Alarm } from '../../../core/platform/alarms';
import { reminders } from '../../../core/reminders';
import { onMemberChange } from '../../../core/session';
import { getCollection, SecureData } from '../../../core/stores/SecureData';
import { storedList } from '../../../core/stores/storedList';
import { toSentenceCase } from '../../../core/utils';
import { configuration } from '../../../core/Variables';
import { pendingRequests } from '../../../forms/flow/pendingRequests';
import { NotificationManager } from '../../notifications';

const { minute, hour, day } = Constants;

export const savedBookings = storedList('bookings', Booking);

/** The kind of a booking among the pending requests. */
export const BOOKING = 'booking';

/** An appointment without a time counts until the end of its day. */
const startOf = ({ appointmentDate, appointmentTime }: Booking): number =>
  momentThere(`${appointmentDate}T${appointmentTime || '23:59'}`);

/** Minutes since the start; negative before it. */
export const ageOf = (booking: Booking): number => Math.trunc((Date.now() - startOf(booking)) / minute);

/** From now on a doctor can be called for a video consultation. */
export const isDue = (booking: Booking): boolean => ageOf(booking) >= -15;
/** Most appointments take less than an hour. Some bookings don't know how long they take. */
export const isOver = (booking: Booking): boolean =>
  ageOf(booking) >= Math.max(60, Number(booking.appointmentDuration) || 0);

/** The name of a booking in its rating. */
export const ratingIdOf = ({ id, bookingId }: Booking): string | null => id ?? bookingId;

const RATED = 'ratedBookings';

/** What she has rated. The partner doesn't tell it, so the phone keeps it: else she would be asked again after a restart. */
export const rated = new Observer<readonly (string | null)[]>([]);
onMemberChange(() => rated.setValue([]));

async function readRated(): Promise<void> {
  const kept = [...(await getCollection(RATED)).keys()];
  if (kept.some((id) => !rated.latest.includes(id))) rated.setValue([...rated.latest, ...kept]);
}

/** The appointments whose question she has had before her in this run: it doesn't open again by itself. */
export const asked = new Set<string | null>();
onMemberChange(() => asked.clear());

/** From now on neither the list nor the bell nor an alarm asks how it went. */
export function keepRated(booking: Booking): void {
  const id = ratingIdOf(booking);
  asked.add(id);
  rated.setValue([...rated.latest, id]);
  void nullOnError('bookings', async () => {
    if (id !== null) await SecureData.saveCollectionItem(RATED, {}, { key: id });
    await updateBell();
    await reminders.plan('/bookings');
  });
}

const isRated = (booking: Booking): boolean => rated.latest.includes(ratingIdOf(booking));

/** Whether to ask how it went. Not every edition has a rating bot: without one nobody could answer the question. */
export const canRate = (booking: Booking): boolean => Boolean(configuration().postcarescoutbot) && !isRated(booking);

/** For a day the bell asks how an appointment went, and leads to the upcoming ones. So it stands there too. */
export const isAskedAbout = (booking: Booking): boolean => canRate(booking) && Date.now() < startOf(booking) + day;

/** Adds "South African time" when the phone is in another time zone. */
export const withZone = (time: string, instant: number): string =>
  localTime(new Date(instant)).startsWith(clockThere(instant)) ? time : `${time}, South African time`;

/** "13 Jan 2027 at 09:30" */
export function timeInWords(booking: Booking): string {
  const { appointmentDate, appointmentTime } = booking;
  const date = formatDay(appointmentDate as Day);
  return appointmentTime ? withZone(`${date} at ${appointmentTime}`, startOf(booking)) : date;
}

/** "Amo, 13 Jan 2027 at 09:30, Blue Kettle Practice" */
export const describeBooking = (booking: Booking): string =>
  [booking.patientName, timeInWords(booking), toSentenceCase(booking.providerName)].filter(Boolean).join(', ');

/** Without the cancelled ones, in the order in which they were made. */
export interface Bookings {
  upcoming: Booking[];
  past: Booking[];
  /** Not over, and without a clear answer from the partner. */
  unconfirmed: Booking[];
  /** Also true when all bookings were cancelled. */
  hasAny: boolean;
  /** False if some can't be read. */
  isComplete: boolean;
}

const isSame = (one: Booking, other: Booking): boolean =>
  (['practitionerId', 'appointmentDate', 'appointmentTime', 'patientName'] as const).every(
    (field) => one[field] === other[field],
  );

/** Hides unconfirmed bookings that are over, but keeps them: the phone's clock may be wrong. */
async function unconfirmedBookings(confirmed: readonly Booking[]): Promise<Booking[]> {
  const requests = await pendingRequests.unknown(BOOKING);
  const unconfirmed: Booking[] = [];
  for (const request of requests) {
    const booking = await nullOnError('pending_booking', () => Booking.fromMap(request.asked));
    if (!booking) continue;
    if (confirmed.some((other) => isSame(booking, other))) void pendingRequests.remove(request);
    else if (!isOver(booking)) unconfirmed.push(booking);
  }
  return unconfirmed;
}

export async function getBookings(): Promise<Bookings> {
  await nullOnError('get_collection', readRated);
  const { items, isComplete } = await savedBookings.all();
  // `deleted` is the time of the cancellation. 0 counts too.
  const standing = items.filter(({ deleted }) => deleted === null);
  return {
    upcoming: standing.filter((booking) => !isOver(booking)),
    past: standing.filter(isOver),
    unconfirmed: await unconfirmedBookings(standing),
    hasAny: items.length > 0,
    isComplete,
  };
}

/** The confirmed ones that are not over, or not rated yet. */
export async function openBookings(): Promise<Booking[]> {
  const { upcoming, past } = await getBookings();
  return [...upcoming, ...past.filter((booking) => !isRated(booking))];
}

const FOLLOW_UP = 'How did your booking go?';

/** The reminders on the phone's screen, each at its moment. `where` follows "Your appointment". */
export function remindersOf(booking: Booking, where = ''): Alarm[] {
  const start = startOf(booking);
  const title = 'Booking reminder';
  const due = (lead: number): Alarm => ({
    title,
    message: `Your appointment${where} is due in ${DateUtil.humanDuration(lead)}`,
    moment: start - lead,
  });
  const followUp = { title, message: FOLLOW_UP, moment: start + hour };
  return [due(15 * minute), due(day), ...(canRate(booking) ? [followUp] : [])];
}

/** Puts the bookings on the bell. It names the time itself, because nobody knows when she will read it. */
export async function updateBell(): Promise<void> {
  const bookings = await openBookings();
  const type = 'bookingReminder';
  NotificationManager.clearNotificationByType(type);
  for (const booking of bookings) {
    const start = startOf(booking);
    const message = `Your appointment at ${toSentenceCase(booking.providerName)} is on ${timeInWords(booking)}`;
    NotificationManager.addNotification({ type, message, timestamp: start - day, until: start }, false);
    const followUp = { type, message: FOLLOW_UP, timestamp: start + hour, until: start + day } as const;
    if (canRate(booking)) NotificationManager.addNotification(followUp, false);
  }
}

/** Reminders for the lock screen. They don't name the practice, which could reveal an illness. */
export async function bookingAlarms(): Promise<Alarm[]> {
  const { upcoming, past, unconfirmed } = await getBookings();
  return [
    ...[...upcoming, ...past].flatMap((booking) => remindersOf(booking)),
    ...unconfirmed.flatMap((booking) => remindersOf(booking, ', which is not confirmed yet,')),
  ];
}
