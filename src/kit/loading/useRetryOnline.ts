import { useEffect } from 'react';
import { connectivity } from '../../core/platform/connectivity';

/** Retries when the connection changes. */
export function useRetryOnline(onRetry: (() => void) | null): void {
  useEffect(() => (onRetry ? connectivity.listen(onRetry) : undefined), [onRetry]);
}
