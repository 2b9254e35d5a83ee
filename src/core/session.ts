import type { DependantCode } from './memberNumber';
import type { User } from './models/User';
import { Observer } from './Observer';

/**
 * The signed-in member first, then the people she has added on this phone. Don't keep a copy: this is the only source
 * for who is signed in.
 */
export const people = new Observer<readonly User[]>([]);

/** What a sign-in tells of the member, beside her record. */
export interface Identity {
  /** To whom the stored data belongs. A family may share an administrator's account, but never this. */
  owner: string | null;
  /** The user name of an administrator's account, as typed. */
  userName: string | null;
  /** Null while it is unknown. If the sign-in doesn't tell it, the family's list does. */
  dependantCode: DependantCode | null;
}

const nobody: Identity = { owner: null, userName: null, dependantCode: null };

/** Who is signed in. Requests, credentials, confirmations and stores take it from here. */
export const identity: Identity = { ...nobody };

const listeners = new Set<() => void>();
let changes = 0;

/** Registers a function that clears member data. It runs at sign-out and when a sign-in begins. */
export function onMemberChange(clear: () => void): void {
  listeners.add(clear);
}

/** Call it at sign-out and when a sign-in begins, before any data of the new member is set. */
export function notifyMemberChange(): void {
  changes += 1;
  Object.assign(identity, nobody);
  people.setValue([]);
  for (const clear of listeners) clear();
}

/**
 * Runs work for the signed-in member. If she signs out before it ends, the promise never settles, so that the code that
 * waits for it doesn't run for the next member. If no one was signed in, it always settles.
 */
export function forMember<T>(work: () => Promise<T>): Promise<T> {
  if (people.latest.length === 0) return work();
  const asked = changes;
  return new Promise((answer, fail) => {
    work().then(
      (value) => asked === changes && answer(value),
      (failure) => asked === changes && fail(failure),
    );
  });
}
