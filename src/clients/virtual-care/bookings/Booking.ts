import { memberNumber } from '../../../core/memberNumber';
import { record, text, whole } from '../../../core/records';

/** An appointment, in the format that is stored on the phone. */
export class Booking extends record({
  id: text,
  dob: text,
  patientSurname: text,
  patientGender: text,
  memberNumber,
  /** Who must be there, such as "Doctor/Nurse". */
  bookingType: text,
  appointmentId: text,
  practitionerId: text,
  workplaceId: text,
  patientId: whole,
  patientName: text,
  patientContactNumber: text,
  patientEmail: text,
  patientReason: text,
  patientUuid: text,
  /** "2026-03-05" */
  appointmentDate: text,
  /** "09:30" */
  appointmentTime: text,
  /** Minutes. */
  appointmentDuration: text,
  providerName: text,
  providerAddress: text,
  providerContactNumber: text,
  providerLatitude: text,
  providerLongitude: text,
  startDate: text,
  startTimeShort: text,
  endTimeShort: text,
  bookedBy: whole,
  /** The partner's reservation. */
  bookingId: text,
  /** Any number, even 0, means that the booking is cancelled. */
  deleted: whole,
  status: text,
}) {}
