import { useState } from 'react';
import { getMembers } from '../../../clients/sign-on/accounts';
import type { Member } from '../../../clients/sign-on/Member';
import { failureReasonIn } from '../../../core/http/errorMessage';
import type { MemberNumber } from '../../../core/memberNumber';
import { useObserver } from '../../../core/Observer';
import { useTask } from '../../../kit/useTask';

interface Members {
  list: readonly Member[] | null;
  /** Why the list is missing. */
  message?: string;
}

const nobody: Members = { list: null };

/** Followed by the member number. */
const NOT_FOUND = 'Unable to find beneficiaries for member number:';
const FAILED = 'Oops! Something went wrong.\nPlease try again later.';

/** The people of a membership. `load` starts the request. */
export function useMembers() {
  const { loading, cancel, run } = useTask();
  const isLoading = useObserver(loading) !== null;
  const [members, setMembers] = useState(nobody);
  const load = async (memberNumber: MemberNumber) => {
    setMembers(nobody);
    try {
      setMembers({ list: await run((signal) => getMembers(memberNumber, signal)) });
    } catch (error) {
      const trouble = failureReasonIn(error);
      if (trouble === 'cancelled') return;
      setMembers({ list: null, message: trouble === 'not found' ? `${NOT_FOUND} ${memberNumber}` : FAILED });
    }
  };
  const clear = () => {
    cancel();
    setMembers(nobody);
  };
  return { ...members, isLoading, load, clear };
}
