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

/**
 * The app's state between launch and home. The start-up router shows the page for it. So far nothing sets "loading",
 * "showMedicationReminders" or "emptyPage".
 */
export const appStatus = new Observer<AppStatus>('launching');

export const changeState = (status: AppStatus): void => appStatus.setValue(status);
