import { failureReasonIn } from '../../core/http/errorMessage';

/** For lists whose back end answers "not found" when they are empty. */
export const noneIfNotFound = <T>(list: Promise<readonly T[]>): Promise<readonly T[]> =>
  list.catch((failure) => {
    if (failureReasonIn(failure) === 'not found') return [];
    throw failure;
  });
