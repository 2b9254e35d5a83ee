import { useCallback, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePage } from '../../core/Nav';
import { WebFrame } from '../../core/platform/webview';
import type { WebFrameHandle } from '../../core/platform/webview.types';
import { mediumText } from '../../core/style';
import { getString } from '../../core/Variables';
import { PrimaryOutlineButton } from '../buttons/PrimaryOutlineButton';
import { Emblem } from '../drawings/Emblem';
import { LoadingWidget } from '../loading/LoadingWidget';
import { Text } from '../Text';
import { centred, fill } from '../theme/layout';
import { useBack } from '../useBack';
import { webAddress } from './webAddress';

interface Props {
  url: string | null | undefined;
  /** What the site is; a screen reader names it so. */
  title: string;
  loadingText?: string;
  /** The busy view offers to close the page. */
  cancellable?: boolean;
}

/** A web site inside a page. "Back" goes back inside the site first. */
export function WebViewWidget({ url, title, loadingText, cancellable }: Props) {
  const frame = useRef<WebFrameHandle>(null);
  const [canGoBack, setCanGoBack] = useState(false);
  const goBack = useCallback(() => frame.current?.goBack(), []);
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  useBack(canGoBack && state !== 'failed' ? goBack : undefined);
  const { close } = usePage();

  const address = webAddress(url);
  if (!address) return <Notice text={getString().tryAgainContactSupport} />;
  if (state === 'failed') return <Notice text={getString().noConnection} onRetry={() => setState('loading')} />;
  return (
    <View style={fill}>
      <WebFrame
        ref={frame}
        address={address}
        title={title}
        onMoved={setCanGoBack}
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
