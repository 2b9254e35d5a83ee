import { Booking } from '../../../clients/virtual-care/bookings/Booking';
import type { Choices } from './Choices';

/** The partner's patient ids are numbers. Ours may be text, and family members have none. */
const numberIn = (id: unknown): number | null => (/^\d+$/.test(String(id)) ? Number(id) : null);

interface Chosen extends Pick<Choices, 'selectedProvider' | 'selectedBookingReason' | 'selectedSlot' | 'bookingUser'> {
  reservationId?: string;
}

/** Builds the booking record from the choices. Day and time are in the practice's time zone. */
export function bookingOf(choices: Chosen): Booking {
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
