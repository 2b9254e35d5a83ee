import { useState } from 'react';
import { getMembers } from '../../../clients/sign-on/accounts';
import type { Member } from '../../../clients/sign-on/Member';
import { CallFailure } from '../../../core/http/http';
import { useTries } from '../../../kit/useTries';

interface Members {
  list: readonly Member[] | null;
  isLoading?: boolean;
  /** Why there is no list. */
  message?: string;
}

const nobody: Members = { list: null };

/** Repeated under it is the number that it speaks of. */
const NOT_FOUND = 'Unable to find beneficiaries for \nmember number:';
const FAILED = 'Oops! Something went wrong.\nPlease try again later.';

const isUnknown = (error: unknown): boolean => error instanceof CallFailure && error.outcome === 'not found';

/** The people under a member number, once they are asked for. */
export function useMembers() {
  const { begin, cancel } = useTries();
  const [members, setMembers] = useState(nobody);
  const load = async (memberNumber: string) => {
    const signal = begin();
    setMembers({ list: null, isLoading: true });
    const answer: Members = await getMembers(memberNumber, signal).then(
      (list) => ({ list }),
      (error) => ({ list: null, message: isUnknown(error) ? `${NOT_FOUND} ${memberNumber}` : FAILED }),
    );
    if (!signal.aborted) setMembers(answer);
  };
  const clear = () => {
    cancel();
    setMembers(nobody);
  };
  return { members, load, clear };
}
