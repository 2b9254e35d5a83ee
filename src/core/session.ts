import type { User } from './models/User';
import { Observer } from './Observer';

type Forget = () => void;

/**
 * The signed-in member, then the people whom she has added on this phone. Nobody else remembers who is signed in: every
 * other name for her reads from here, and the store follows.
 */
export const people = new Observer<readonly User[]>([]);

const holders = new Set<Forget>();
let changes = 0;

/** Every holder of member data registers here what it forgets when the member signs out or another one signs in. */
export function onMemberChange(forget: Forget): void {
  holders.add(forget);
}

/** Called at sign-out and when a sign-in begins, before anything of the new member is set. */
export function memberChanges(): void {
  changes += 1;
  people.setValue([]);
  for (const forget of holders) forget();
}

/**
 * Does something for the signed-in member. Once she has gone it answers nothing, not even a failure, so that whatever was
 * to follow does not happen: it would happen to whoever holds the phone by then. What nobody signed in has asked for is
 * for whoever comes.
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
