import type { Routes } from '../../core/Routes';

export const routes = {
  '/carescout': async () => (await import('./search/CarescoutPage')).CarescoutPage,
  '/carescout-main': async () => (await import('./search/CarescoutPage')).CarescoutMain,
  '/carescoutbot': async () => (await import('./search/CarescoutBot')).CarescoutBot,
  '/new-location': async () => (await import('./search/NewLocationWidget')).NewLocationWidget,
  '/provider': async () => (await import('./search/ProviderPage')).ProviderPage,
  '/provider-details': async () => (await import('./bookings/ProviderDetailsPage')).VideoDoctorPage,
  '/booking-reasons': async () => (await import('./bookings/BookingReasonsPage')).BookingReasonsPage,
  '/booking-date': async () => (await import('./bookings/BookingDatePage')).BookingDatePage,
  '/slots': async () => (await import('./bookings/SlotsPage')).SlotsPage,
  '/select-user': async () => (await import('./bookings/BookingUserSelectorPage')).BookingUserSelectorPage,
  '/booking-checkout': async () => (await import('./bookings/BookingPage')).BookingPage,
  '/virtual-care': async () => (await import('./virtual-care/VirtualCarePage')).VirtualCarePage,
  '/select-a-doctor': async () => (await import('./virtual-care/VirtualCareDoctorsWidget')).VideoDoctorsPage,
  '/doctor-invite': async () => (await import('./virtual-care/DoctorInviteWidget')).DoctorInviteWidget,
  '/health-records': async () => (await import('./virtual-care/HealthRecordsWidget')).HealthRecordsWidget,
  '/bookings': async () => (await import('./bookings/BookingsPage')).BookingsPage,
} satisfies Routes;
