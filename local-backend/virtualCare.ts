import { randomUUID } from 'node:crypto';
import { dayFromToday } from './dates.ts';
import { operation, refusal } from './legacy.ts';
import { takesBookings } from './providers.ts';
import { below, forMembers, json, type MemberCall, notFound, queryOf, type Reply, type Route } from './router.ts';
import { inWorld } from './world.ts';

/** The partner for video consultations and bookings. */
export const virtualCare: Route[] = [
  ...below('/legacy/kelo/v2', [
    operation('/org/token/zazazuz', () => JSON.stringify({ token: 'partner-1' })),
    operation('/doctor-invite', ({ emailAddress = '' }, { world }) => {
      const invited = invitedIn(world);
      if (invited.has(emailAddress)) return refusal('This doctor has been invited already');
      invited.add(emailAddress);
      return 'sent';
    }),
  ]),
  ...below('/partner/api', [
    forMembers('GET', '/v2/doctor/AllDoctorsNextAvailability/:country/:speciality', ({ params }) =>
      json(doctors.filter(({ speciality }) => params.speciality?.split(',').includes(speciality)).map(contract)),
    ),
    forMembers('GET', '/v1/data/bookingreasons', (call) =>
      json(takesBookings(queryOf(call).workplaceId) ? reasons : []),
    ),
    forMembers('GET', '/v1/diary/timeslots', (call) => json(freeSlots(call))),
    forMembers('POST', '/v1/Reservation/request', reserve),
    forMembers('POST', '/v1/reservation/confirm', ({ world, body }) => {
      const { id } = JSON.parse(body);
      return reservationsIn(world).has(id) ? json({ id }) : notFound;
    }),
    forMembers('POST', '/v1/booking/confirm', book),
    forMembers('POST', '/v2/Rating/SaveRating', () => json({})),
  ]),
];

/** E-mail addresses of invited doctors. */
const invitedIn = inWorld(() => new Set<string>());

export const doctors = [
  {
    firstName: 'Lerato',
    lastName: 'Dube',
    practiceNumber: '0145678',
    speciality: '014',
    city: 'Pretoria',
    available: true,
  },
  {
    firstName: 'Johan',
    lastName: 'Botha',
    practiceNumber: '0145690',
    speciality: '014',
    city: 'Centurion',
    available: false,
  },
  {
    firstName: 'Ayesha',
    lastName: 'Patel',
    practiceNumber: '0324411',
    speciality: '032',
    city: 'Pretoria',
    available: true,
  },
  {
    firstName: 'Sipho',
    lastName: 'Nkosi',
    practiceNumber: '0167302',
    speciality: '016',
    city: 'Midrand',
    available: true,
  },
];

/** The partner sends the contract as a JSON text. */
function contract({ available, city, speciality, ...doctor }: (typeof doctors)[number]) {
  const contractDetails = {
    ...doctor,
    practiceName: `${doctor.lastName} Practice`,
    phone: '0120000000',
    email: `rooms@${doctor.lastName.toLowerCase()}.example`,
    physicalCity: city,
  };
  return { available, userProduct: { contractDetails: JSON.stringify(contractDetails) } };
}

const reasons = [
  { id: 'B1', name: 'Check-up', duration: 15 },
  { id: 'B2', name: 'Repeat script', duration: 15 },
  { id: 'B3', name: 'Vaccination', duration: 15 },
  { id: 'B5', name: 'Video consultation', duration: 15, of: ['Doctor', 'VirtualCare'] },
  { id: 'B4', name: 'Something else', duration: 30 },
].map(({ of = ['Doctor'], ...reason }) => ({
  ...reason,
  requiresAvailability: true,
  requiresAvailabilityFor: of,
}));

interface Slot {
  diaryId: string;
  startDate: string;
  endDate: string;
  minutes: string;
  bookingReasonId: string;
}

const reservationsIn = inWorld(() => new Map<string, Slot>());

/** Booked times: diary and start, with the id of the reservation. */
const bookedIn = inWorld(() => new Map<string, string>());

/** Requests send the time with milliseconds. */
const keyOf = ({ diaryId, startDate }: Slot): string => `${diaryId} ${startDate.slice(0, 16)}`;

/** Weekdays from nine to four, with an hour for lunch. */
function freeSlots(call: MemberCall): Slot[] {
  const { workplaceId, bookingReasonId = '', day = '' } = queryOf(call);
  const weekday = new Date(day).getUTCDay();
  const minutes = reasons.find(({ id }) => id === bookingReasonId)?.duration;
  if (!minutes || weekday === 0 || weekday === 6 || day <= dayFromToday(0)) return [];
  const starts = [9, 10, 11, 12, 14, 15].flatMap((hour) => [hour * 60, hour * 60 + 30]);
  return starts
    .map((start) => ({
      diaryId: `D${workplaceId}`,
      startDate: timeOn(day, start),
      endDate: timeOn(day, start + minutes),
      minutes: String(minutes),
      bookingReasonId,
    }))
    .filter((slot) => !bookedIn(call.world).has(keyOf(slot)));
}

/** The partner sends no time zone. */
function timeOn(day: string, minutes: number): string {
  const part = (value: number) => String(value).padStart(2, '0');
  return `${day}T${part(Math.floor(minutes / 60))}:${part(minutes % 60)}:00`;
}

function reserve({ world, body }: MemberCall): Reply {
  const slot: Slot = JSON.parse(body);
  if (bookedIn(world).has(keyOf(slot))) return json({ error: 'This time is taken' }, 409);
  const id = randomUUID();
  reservationsIn(world).set(id, slot);
  return json({ id });
}

/** Idempotent: confirming a reservation again keeps the one booking. */
function book(call: MemberCall): Reply {
  const { reservationId = '' } = queryOf(call);
  const slot = reservationsIn(call.world).get(reservationId);
  const booked = bookedIn(call.world);
  if (!slot || (booked.get(keyOf(slot)) ?? reservationId) !== reservationId) return json({ status: 'Expired' });
  booked.set(keyOf(slot), reservationId);
  return json({ status: 'Confirmed' });
}
