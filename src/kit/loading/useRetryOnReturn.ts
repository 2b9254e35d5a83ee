import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffectEvent } from 'react';
import { useRetryOnline } from './useRetryOnline';

/** Retries when the connection changes, and when the member comes back to the page. */
export function useRetryOnReturn(onRetry: (() => void) | null): void {
  useRetryOnline(onRetry);
  const retry = useEffectEvent(() => onRetry?.());
  useFocusEffect(useCallback(() => retry(), []));
}
