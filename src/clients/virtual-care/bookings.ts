import { countryCode } from '../../core/location';
import type { Specialty } from '../../core/models/Specialty';
import { type KeyMap, keyMap, parseJson, record, recordsFromJson, required, text } from '../../core/records';
import { configuration, Variables } from '../../core/Variables';
import { addressUnder, ifNotFound } from '../call';
import { BookingReason } from './bookings/BookingReason';
import type { Provider } from './bookings/Provider';
import { Rating } from './bookings/Rating';
import { Slot } from './bookings/Slot';
import { VcDoctor } from './bookings/VcDoctor';
import { callPartner, partnerAddress } from './requests';
import { Zazazuz } from './Zazazuz';

class Reservation extends record({ id: required(text) }) {}

class Confirmation extends record({
  /** "Confirmed" when the booking is made. */
  status: required(text),
}) {}

/** The doctors who take video calls in the member's country. */
export async function getDoctorsBySpecialty(specialty: Specialty | null): Promise<Provider[]> {
  if (!specialty?.code) return [];
  const ofCountry = ['api', 'v2', 'doctor', 'AllDoctorsNextAvailability', countryCode().toLowerCase()];
  return callPartner(
    addressUnder(Zazazuz.baseUrl, ...ofCountry, specialty.code),
    (body) => recordsFromJson(VcDoctor, body).map((doctor) => doctor.toProvider()),
    { event: 'get_doctors_by_specialty' },
  );
}

/** The reasons for which a practice can be visited. A practice that the partner doesn't know takes no bookings. */
export const bookingReasons = (workplaceId: string | null): Promise<BookingReason[]> =>
  ifNotFound(
    [],
    callPartner(
      partnerAddress('api/v1/data/bookingreasons', { workplaceId }),
      (body) => recordsFromJson(BookingReason, body),
      { event: 'booking_reasons' },
    ),
  );

/** The free times of a day, "2026-03-05". */
export const getAvailableSlots = (
  workplaceId: string | null,
  bookingReasonId: string | null,
  day: string,
): Promise<Slot[]> =>
  callPartner(
    partnerAddress('api/v1/diary/timeslots', { workplaceId, bookingReasonId, day }),
    (body) => recordsFromJson(Slot, body),
    { event: 'get_available_slots' },
  );

/** Holds a time for the member until the reservation is confirmed. Refused when another person was faster. */
export const reserveSlot = (slot: Slot): Promise<Reservation> =>
  callPartner(partnerAddress('api/v1/Reservation/request'), (body) => Reservation.fromJson(body), {
    event: 'reserve_slot',
    body: slot.toMap(),
  });

// The partner's addresses for the next two have a second slash.

/** Names the patient for a reserved time. */
export const confirmReservation = (patient: KeyMap): Promise<KeyMap> =>
  callPartner(partnerAddress('/api/v1/reservation/confirm'), (body) => required(keyMap).read(parseJson(body), ''), {
    event: 'confirm_reservation',
    body: patient,
  });

export const confirmBooking = (reservationId: string | null): Promise<Confirmation> =>
  callPartner(partnerAddress('/api/v1/booking/confirm', { reservationId }), (body) => Confirmation.fromJson(body), {
    event: 'confirm_booking',
    body: { reservationId },
  });

type Opinion = Pick<Rating, 'ratingReferenceId' | 'rating' | 'comment' | 'ratingType'>;

/** Sends the signed-in member's rating of an appointment. */
export function saveRating(opinion: Opinion): Promise<void> {
  const rater = Variables.primaryUser?.id;
  const rating = new Rating({
    ...opinion,
    rater: rater === null || rater === undefined ? null : String(rater),
    scheme: configuration().scheme,
    timestamp: String(Date.now()),
  });
  return callPartner(partnerAddress('api/v2/Rating/SaveRating'), () => {}, {
    event: 'save_rating',
    body: rating.toMap(),
  });
}
