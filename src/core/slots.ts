import type { Routes } from './Nav';

/** What the lower layers need of the higher ones. */
export interface Slots {
  /** Fetches the route table: `app/routes.ts` joins it from all features. */
  loadRoutes(): Promise<Routes>;

  /** Opens the support chat; the help icon of every page calls it. */
  openSupport(): void;

  /** Opens a web site on a page of its own. */
  openWebPage(title: string, url: string | null): void;

  /** Asks whether to sign out, and closes the member's pages when that is done. */
  confirmLogout(): void;

  /**
   * Leads a member whose access has run out to the sign-in. Ends once she has come back from there. `notice` is the id of a
   * page that only told her so: it closes with the sign-in.
   */
  signInAgain(notice?: string): Promise<void>;

  /** Opens the membership card as a document to share. */
  openMembershipCard(): void;

  /** Opens a page that the back end describes; the data goes out with the request for it. `tapped` as in `Nav.push`. */
  openFeed(path: string, data: Readonly<Record<string, string>>, tapped: string | null): void;

  /** Starts a video call with the practice of this number. */
  startVideoCall(practiceNumber: string | null): void;

  /** Shows what a partner has to say before the member is handed over. Answers whether to go on. */
  confirmTransition(url: string, title: string): Promise<boolean>;

  /** Says why the phone's settings open for alarms that ring on the minute. Answers whether to go there. */
  explainAlarms(): Promise<boolean>;

  /** The dependant code of the signed-in beneficiary. */
  currentBeneficiary(): string | null;

  /** Finds out who of the family is signed in, and by which id health records go, unless both are known. */
  identifyPerson(): Promise<void>;

  /** Whether the member's paypoint is a direct-paying one, as far as it is known. */
  isDPM(): boolean;

  /** Tells the health record, which is being set up, that its questionnaire is answered. */
  finishHealthQuestionnaire(): void;
}

/** `app/wiring.ts` fills every one of them before the app starts. */
export const slots = {} as Slots;
