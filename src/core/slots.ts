import type { FileDetails } from './models/FileDetails';
import type { HealthPlatform, HealthProvider } from './native/healthRecords';
import type { HealthReading } from './platform/health';
import type { KeyMap } from './records';

/** Something that a lower layer needs of a higher one. All are filled in one place, `app/wiring.ts`. */
export interface Slot<A extends unknown[], R> {
  (...args: A): R;
  fill(filling: (...args: A) => R): void;
}

function slot<A extends unknown[], R>(name: string): Slot<A, R> {
  let filled: ((...args: A) => R) | null = null;
  const call = (...args: A): R => {
    if (!filled) throw new Error(`Nothing fills the slot "${name}"`);
    return filled(...args);
  };
  return Object.assign(call, {
    fill: (filling: (...args: A) => R) => {
      filled = filling;
    },
  });
}

/** Opens the support chat; the help icon of every page calls it. */
export const openSupport = slot<[], void>('openSupport');

/** Opens a web site on a page of its own. */
export const openWebPage = slot<[title: string, url: string | null], void>('openWebPage');

/** Asks whether to sign out, and closes the member's pages when that is done. */
export const confirmLogout = slot<[], void>('confirmLogout');

/** Opens the membership card as a document to share. */
export const openMembershipCard = slot<[], void>('openMembershipCard');

/** Opens a page that the back end describes; the data goes out with the request for it. */
export const openFeed = slot<[path: string, data: Readonly<Record<string, string>>], void>('openFeed');

/** Starts a video call with the practice of this number. */
export const startVideoCall = slot<[practiceNumber: string | null], void>('startVideoCall');

/** Shows what a partner has to say before the member is handed over. Answers whether to go on. */
export const confirmTransition = slot<[url: string, title: string], Promise<boolean>>('confirmTransition');

/** The dependant code of the signed-in beneficiary. */
export const currentBeneficiary = slot<[], string | null>('currentBeneficiary');

/** Whether the member's paypoint is a direct-paying one, as far as it is known. */
export const isDPM = slot<[], boolean>('isDPM');

/** Tells the health record, which is being set up, that its questionnaire is answered. */
export const finishHealthQuestionnaire = slot<[], void>('finishHealthQuestionnaire');

/** Makes the member's iPhone known to the health-data platform as a source of data. */
export const registerHealthProvider = slot<[provider: HealthProvider], Promise<void>>('registerHealthProvider');

/** Sends what the phone knows of the member's health to the health-data platform. */
export const sendHealthData = slot<
  [to: HealthPlatform, clientProfileCode: string, readings: readonly HealthReading[]],
  Promise<void>
>('sendHealthData');

interface Email {
  recipient: string | null;
  subject: string;
  message: string;
  /** The page that the e-mail is made from, and what it shows. */
  link: string | null;
  payload: KeyMap;
  file: FileDetails | null;
}

/** Has the back end send an e-mail. Answers null once it is sent, else what the back end says. */
export const postEmail = slot<[email: Email], Promise<unknown>>('postEmail');
