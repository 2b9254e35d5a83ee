import { Observer } from './Observer';

export type AppStatus =
  | 'launching'
  | 'loading'
  | 'showOnBoardingPage'
  | 'showTerms'
  | 'isLoggedOut'
  | 'isLoggedIn'
  | 'lightUser'
  | 'showMedicationReminders'
  | 'emptyPage';

/** The app's state between launch and home. The start-up router shows the page for it. */
export const appStatus = new Observer<AppStatus>('launching');

export const changeState = (status: AppStatus): void => appStatus.setValue(status);
