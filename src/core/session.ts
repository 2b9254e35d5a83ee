type Forget = () => void;

const holders = new Set<Forget>();
let member = 0;

/** Every holder of member data registers here what it forgets when the member signs out or another one signs in. */
export function onMemberChange(forget: Forget): void {
  holders.add(forget);
}

/** Called at sign-out and when a sign-in begins, before anything of the new member is set. */
export function memberChanges(): void {
  member += 1;
  for (const forget of holders) forget();
}

/**
 * Remembers whose data is being asked for. After each await, ask the answer again:
 * false means that the member has gone and a late reply must be dropped.
 */
export function sameMember(): () => boolean {
  const asked = member;
  return () => asked === member;
}
