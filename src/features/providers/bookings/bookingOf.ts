import { Booking } from '../../../clients/virtual-care/bookings/Booking';
import type { Choices } from '../CarescoutBloc';

/** The partner counts patients by number. The back end's id is a text after some sign-ins, and the family has none. */
const numberIn = (id: unknown): number | null => (/^\d+$/.test(String(id)) ? Number(id) : null);

type Chosen = Pick<Choices, 'selectedProvider' | 'selectedBookingReason' | 'selectedSlot' | 'bookingUser'>;

/** What was chosen, as a booking is shown and kept. Its day and time are those of the practice. */
export function bookingOf(choices: Chosen & Partial<Choices>): Booking {
  const { selectedProvider, selectedBookingReason, selectedSlot, reservationId, bookingUser } = choices;
  return new Booking({
    practitionerId: selectedProvider.id,
    workplaceId: selectedProvider.id,
    providerName: selectedProvider.name,
    providerContactNumber: selectedProvider.phoneNumber,
    providerLatitude: selectedProvider.latitude,
    providerLongitude: selectedProvider.longitude,
    bookingType: selectedBookingReason.requiresAvailabilityFor?.join('/') ?? null,
    patientReason: selectedBookingReason.name,
    appointmentDate: selectedSlot.day,
    startDate: selectedSlot.day,
    appointmentTime: selectedSlot.time,
    appointmentDuration: selectedSlot.minutes,
    bookingId: reservationId,
    patientId: numberIn(bookingUser.id),
    patientName: bookingUser.firstName ?? bookingUser.username,
    patientSurname: bookingUser.lastName,
    patientContactNumber: bookingUser.mobileNumber,
    patientEmail: bookingUser.emailAddress,
    patientGender: bookingUser.gender,
    memberNumber: bookingUser.memberNumber,
    dob: bookingUser.dob,
  });
}
