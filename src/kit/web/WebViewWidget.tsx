import { useEffect, useState } from 'react';
import { BackHandler, StyleSheet, View } from 'react-native';
import { usePage } from '../../core/Nav';
import { WebFrame } from '../../core/platform/webview';
import { mediumText } from '../../core/style';
import { getString } from '../../core/Variables';
import { PrimaryOutlineButton } from '../buttons/PrimaryOutlineButton';
import { Emblem } from '../drawings/Emblem';
import { LoadingWidget } from '../loading/LoadingWidget';
import { Text } from '../Text';
import { centred, fill } from '../theme/layout';
import { type Site, useSite } from './useSite';
import { webAddress } from './webAddress';

interface Props {
  url: string | null | undefined;
  /** What the site is; a screen reader names it so. */
  title: string;
  /** From `useSite`, for pages whose back arrow goes back inside the site first. */
  site?: Site;
  loadingText?: string;
  /** The busy view offers to close the page. */
  cancellable?: boolean;
}

/** A web site inside a page. */
export function WebViewWidget({ url, title, loadingText, cancellable, ...props }: Props) {
  const ownSite = useSite();
  const { frame, onMoved, onBack } = props.site ?? ownSite;
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const { close } = usePage();
  useHardwareBack(onBack);

  const address = webAddress(url);
  if (!address) return <Notice text={getString().tryAgainContactSupport} />;
  if (state === 'failed') return <Notice text={getString().noConnection} onRetry={() => setState('loading')} />;
  return (
    <View style={fill}>
      <WebFrame
        ref={frame}
        address={address}
        title={title}
        onMoved={onMoved}
        onLoaded={() => setState('loaded')}
        onFailed={() => setState('failed')}
      />
      {state === 'loading' && (
        <View style={StyleSheet.absoluteFill}>
          <LoadingWidget text={loadingText} onCancel={cancellable ? () => close() : undefined} />
        </View>
      )}
    </View>
  );
}

/** Android's back key takes the same way as the arrow of the app bar. */
function useHardwareBack(onBack: (() => void) | undefined): void {
  useEffect(() => {
    if (!onBack) return;
    const presses = BackHandler.addEventListener('hardwareBackPress', () => {
      onBack();
      return true;
    });
    return () => presses.remove();
  }, [onBack]);
}

function Notice({ text, onRetry }: { text: string; onRetry?: () => void }) {
  return (
    <View style={[centred, styles.notice]}>
      <Emblem asset={onRetry ? 'assets/animations/kelo_no_network_no_bg.json' : 'assets/images/error.png'} />
      <Text style={[mediumText, styles.text]}>{text}</Text>
      {onRetry && <PrimaryOutlineButton label={getString().tryAgain} onPress={onRetry} />}
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { gap: 20, padding: 20 },
  text: { textAlign: 'center' },
});
