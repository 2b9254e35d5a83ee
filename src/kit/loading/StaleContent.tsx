import CloudAlert from 'lucide-react-native/icons/cloud-alert';
import WifiOff from 'lucide-react-native/icons/wifi-off';
import { use, useContext, useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { SIGN_IN_AGAIN } from '../../core/http/errorMessage';
import { injected } from '../../core/injected';
import { PageId } from '../../core/Nav';
import { Observer, useObserver, useOnChange } from '../../core/Observer';
import { people } from '../../core/session';
import { boldText, colour, mediumText } from '../../core/style';
import { getString } from '../../core/Variables';
import { LinkButton } from '../buttons/LinkButton';
import { WordIcon } from '../icons/WordIcon';
import { Text } from '../Text';
import { listColumn } from '../theme/layout';
import { IsVisibleContext } from '../ViewSwitcher';
import { useRetryOnline } from './useRetryOnline';

interface StaleContent {
  page: string;
  /** Why it can't be reloaded, in a word. */
  why: string;
  /** Null while it is reloading. */
  onRetry: (() => void) | null;
}

/** The stale content that open pages show. */
const staleContents = new Observer<readonly StaleContent[]>([]);

/** The page says that its content is stale for as long as there is a reason (`why`). */
export function useStaleContent(why: string | null, onRetry: StaleContent['onRetry']): void {
  const page = useContext(PageId);
  // A hidden tab reports nothing. Read only when needed: otherwise the page would render again when it is shown.
  const isTold = why !== null && use(IsVisibleContext);
  useLayoutEffect(() => {
    if (!isTold) return;
    const mine = { page, why, onRetry };
    staleContents.setValue([...staleContents.latest, mine]);
    return () => staleContents.setValue(staleContents.latest.filter((other) => other !== mine));
  }, [page, isTold, why, onRetry]);
  // Not in the band: it may be hidden when the connection comes back.
  useRetryOnline(isTold ? onRetry : null);
  // She may have signed in again.
  useOnChange(people, () => {
    if (why === 'signed out') onRetry?.();
  });
}

const SAID = 'said on the page';

/** Hides the band while the page itself says that there is no connection. */
export const useOwnOfflineMessage = (isSaid: boolean): void => useStaleContent(isSaid ? SAID : null, null);

/** Says that a page shows stale content. It stands at the foot, so that the text being read doesn't move. */
export function StaleContentBanner({ isLast }: { isLast: boolean }) {
  const { bottom } = useSafeAreaInsets();
  const page = useContext(PageId);
  const contents = useObserver(staleContents).filter((content) => content.page === page);
  const [old] = contents;
  if (!old || contents.some(({ why }) => why === SAID)) return null;
  return (
    <View style={[styles.band, isLast && { paddingBottom: bottom }]}>
      <Band {...old} />
    </View>
  );
}

function Band({ why, onRetry }: StaleContent) {
  const { noConnection, loading, tryAgain, login } = getString();
  const isOffline = why === 'no connection';
  const isSignedOut = why === 'signed out';
  const retry = onRetry && { label: tryAgain, onPress: onRetry };
  const way = isSignedOut ? { label: login, onPress: () => void injected.signInAgain() } : retry;
  return (
    <View style={[listColumn, styles.line]}>
      <WordIcon icon={isOffline ? WifiOff : CloudAlert} color={colour('main')} />
      <Text aria-live="polite" style={[mediumText, boldText, styles.words]}>
        {isOffline ? noConnection : isSignedOut ? SIGN_IN_AGAIN : 'Not up to date'}
      </Text>
      {way ? <LinkButton {...way} /> : <Text style={mediumText}>{loading}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  band: { backgroundColor: '#EDF2FB' },
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    columnGap: 10,
    minHeight: 48,
    paddingHorizontal: 20,
  },
  words: { flexGrow: 1, flexShrink: 1 },
});
