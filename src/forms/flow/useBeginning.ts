import { useEffect, useState } from 'react';
import type { Flow } from './Flow';

/**
 * For the first page of a way. It begins with what is `known` and nothing else, and ends with that page: of a way that was
 * given up neither answers nor documents stay.
 */
export function useBeginning<A extends object>(
  flow: Pick<Flow<A, string>, 'reset' | 'assume'>,
  known: Partial<A> = {},
): void {
  useState(() => {
    flow.reset();
    flow.assume(known);
  });
  useEffect(() => () => flow.reset(), [flow]);
}
