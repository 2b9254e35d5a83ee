import { createContext, type ReactNode, useContext } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { Loaded } from '../../kit/Load';
import { Skeleton } from '../../kit/loading/Skeleton';
import { SkeletonBlock } from '../../kit/loading/SkeletonBlock';
import { useRetryOnline } from '../../kit/loading/useRetryOnline';
import { EmptySection } from '../../kit/prompts/EmptySection';
import { SignedOut } from '../../kit/prompts/LoadFailed';
import { useDelayedSpinner } from '../../kit/useDelayedSpinner';
import { useSize } from '../../kit/useSize';

const PlaceHeight = createContext(0);

interface PlaceProps {
  /** The height of the first values, where it is known. */
  expected?: number;
  children: ReactNode;
}

/** Keeps the height of the last values while others load, so that the page does not jump. */
export function ResultPlace({ expected, children }: PlaceProps) {
  const [{ height }, sized] = useSize(expected ? { width: 0, height: expected } : undefined);
  return (
    <PlaceHeight value={height}>
      <View {...sized}>{children}</View>
    </PlaceHeight>
  );
}

interface Props {
  state: Extract<Loaded<object>, string>;
  /** The message when loading has failed. */
  failure: string;
  onRetry: () => void;
}

/** Shown in place of values that are loading or failed to load. */
export function ResultState({ state, ...failed }: Props) {
  if (state === 'loading') return <Awaited />;
  return state === 'signed out' ? <SignedOut /> : <Failed isOffline={state === 'no connection'} {...failed} />;
}

function Awaited() {
  const half = useWindowDimensions().height / 2;
  const height = useContext(PlaceHeight) || half;
  const isSlow = useDelayedSpinner();
  return (
    <View style={{ height }}>
      {isSlow && (
        <Skeleton>
          <SkeletonBlock height={height} radius={14} />
        </Skeleton>
      )}
    </View>
  );
}

function Failed({ isOffline, failure, onRetry }: Omit<Props, 'state'> & { isOffline: boolean }) {
  useRetryOnline(isOffline ? onRetry : null);
  return (
    <View style={styles.failed}>
      <EmptySection
        asset={isOffline ? 'kelo_no_network_no_bg' : 'assets/images/error.png'}
        message={failure}
        label="RETRY"
        onPress={onRetry}
      />
    </View>
  );
}

const styles = StyleSheet.create({ failed: { paddingVertical: 20 } });
