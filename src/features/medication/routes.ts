import type { Routes } from '../../core/Routes';

const wizard = () => import('./wizard/opened');

export const routes = {
  '/add-medication': async () => (await import('./AddMedicationPage')).AddMedicationPage,
  '/manual-medication': async () => (await import('./addFound')).FindMedicationPage,
  '/medication-list': async () => (await import('./MedicationListPage')).MedicationListPage,
  '/medication-manager': async () => (await import('./MedicationManagerPage')).MedicationManagerPage,
  '/reminder-page': async () => (await import('./ReminderPage')).ReminderPage,
  '/add-reminders-duration': async () => (await wizard()).opened('add-reminders-duration'),
  '/add-reminders-frequency': async () => (await wizard()).opened('add-reminders-frequency'),
  '/add-reminders-intervals': async () => (await wizard()).opened('add-reminders-intervals'),
  '/add-reminders-photos': async () => (await wizard()).opened('add-reminders-photos'),
  '/add-reminders-summary': async () => (await wizard()).opened('add-reminders-summary'),
  '/add-reminders-user': async () => (await wizard()).opened('add-reminders-user'),
  '/medication-reminder-times': async () => (await wizard()).opened('medication-reminder-times'),
} satisfies Routes;
