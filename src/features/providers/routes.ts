import type { Routes } from '../../core/Routes';

/** The pages of a booking belong to the search that started it: see `openProvider`. */
const noDoctorYet = async () => (await import('./bookings/NoDoctorYet')).NoDoctorYet;

export const routes = {
  '/carescout': async () => (await import('./search/CarescoutPage')).CarescoutPage,
  '/carescout-main': async () => (await import('./search/CarescoutPage')).CarescoutMain,
  '/carescoutbot': async () => (await import('./search/CarescoutBot')).CarescoutBot,
  '/new-location': async () => (await import('./search/NewLocationWidget')).NewLocationWidget,
  '/provider': async () => (await import('./search/ProviderPage')).ProviderPage,
  '/provider-details': async () => (await import('./bookings/ProviderDetailsPage')).VideoDoctorPage,
  '/booking-reasons': noDoctorYet,
  '/booking-date': noDoctorYet,
  '/slots': noDoctorYet,
  '/select-user': async () => (await import('./bookings/BookingUserSelectorPage')).BookingUserSelectorPage,
  '/booking-checkout': noDoctorYet,
  '/virtual-care': async () => (await import('./virtual-care/VirtualCarePage')).VirtualCarePage,
  '/select-a-doctor': async () => (await import('./virtual-care/VirtualCareDoctorsWidget')).VideoDoctorsPage,
  '/doctor-invite': async () => (await import('./virtual-care/DoctorInviteWidget')).DoctorInviteWidget,
  '/health-records': async () => (await import('./virtual-care/HealthRecordsWidget')).HealthRecordsWidget,
  '/bookings': async () => (await import('./bookings/BookingsPage')).BookingsPage,
} satisfies Routes;
