import { use } from 'react';
import type { Booking } from '../../../clients/virtual-care/bookings/Booking';
import { logData } from '../../../core/log/usageLog';
import { User } from '../../../core/models/User';
import { PageId } from '../../../core/Nav';
import { VirtualCareCallWidget } from '../virtual-care/VirtualCareCallWidget';
import { VirtualCareCheckoutPage } from '../virtual-care/VirtualCareCheckoutPage';
import { keepRated } from './savedBookings';

export interface VideoCall {
  practiceNumber: string | null;
  patient: User | null;
  /** Name of the call in the usage log. */
  step: string;
  /** Called once she has rated the call. */
  onRated?: () => void;
}

/** The call of a booked video consultation; null for a visit in person. */
export const videoCallOf = (booking: Booking): VideoCall | null =>
  booking.bookingType?.includes('VirtualCare')
    ? {
        practiceNumber: booking.workplaceId,
        patient: new User({
          firstName: booking.patientName,
          lastName: booking.patientSurname,
          emailAddress: booking.patientEmail,
          mobileNumber: booking.patientContactNumber,
          memberNumber: booking.memberNumber,
          gender: booking.patientGender,
        }),
        step: '/virtual-care-join-queue',
        // Else the bell would ask again how the same appointment went.
        onRated: () => keepRated(booking),
      }
    : null;

/** Returns a function that calls the doctor, and then asks for a rating; undefined if there is nobody to call. */
export function useVideoCall(call: VideoCall | null): (() => void) | undefined {
  const id = use(PageId);
  if (!call?.practiceNumber || !call.patient) return undefined;
  const { practiceNumber, patient, step, onRated } = call;
  return async () => {
    const address = await VirtualCareCallWidget.start(practiceNumber, patient);
    if (address) void logData('/provider-details', step);
    await VirtualCareCheckoutPage.follow(address, id, onRated);
  };
}
