import { useEffect } from 'react';
import { connectivity } from '../../core/platform/connectivity';

/** Tries again whenever the connection changes: the member need not find out by herself that it is back. */
export function useRetryOnline(onRetry: (() => void) | null): void {
  useEffect(() => (onRetry ? connectivity.listen(onRetry) : undefined), [onRetry]);
}
