import type { Routes } from './Routes';

/** Functions that lower layers call and higher layers provide. */
export interface Injected {
  /** `app/routes.ts` joins the route table from all features. */
  loadRoutes(): Promise<Routes>;

  /** The help icon of every page calls it. */
  openSupport(): void;

  /** Opens a website on a page within the app. */
  openWebPage(title: string, url: string | null): void;

  /** Asks whether to sign out, then closes the member's pages. */
  confirmLogout(): void;

  /**
   * Opens the sign-in when the member's session has expired. Resolves when she is back. `notice` is the id of the page
   * that told her about it; it closes with the sign-in.
   */
  signInAgain(notice?: string): Promise<void>;

  /** Opens the membership card as a document to share. */
  openMembershipCard(): void;

  /**
   * Opens a page that the back end describes. `data` is sent with the request for it; `tapped` is the same as in
   * `Nav.push`.
   */
  openFeed(path: string, data: Readonly<Record<string, string>>, tapped: string | null): void;

  startVideoCall(practiceNumber: string | null): void;

  /**
   * Shows a partner's page before the member leaves for the partner. Without a title it has the app's name. Resolves to
   * whether she goes on.
   */
  confirmTransition(url: string, title: string | null): Promise<boolean>;

  /** Explains why the phone's settings will open for exact alarms. Resolves to whether the member agrees. */
  explainAlarms(): Promise<boolean>;

  /** Finds out which family member is signed in, and the id for health records, unless both are known. */
  identifyPerson(): Promise<void>;

  /** Whether the member pays her contributions herself, not through her employer. */
  isDPM(): boolean;

  /** Continues the set-up of the health record after its questionnaire. */
  finishHealthQuestionnaire(): void;
}

/** `app/wiring.ts` fills them all before the app starts. */
export const injected = {} as Injected;
