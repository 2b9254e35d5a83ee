import { useCallback, useRef, useState } from 'react';
import { View } from 'react-native';
import { webAddress, withoutQuery } from '../../core/http/webAddress';
import { usePage } from '../../core/Nav';
import { WebFrame } from '../../core/platform/webview';
import type { SiteTrouble, WebFrameHandle, WebFrameProps } from '../../core/platform/webview.types';
import { LoadState } from '../Load';
import { SkeletonRows } from '../loading/SkeletonRows';
import { useSiteOnPage } from '../Page';
import { LoadFailed } from '../prompts/LoadFailed';
import { TapBlocker } from '../TapGuard';
import { fill } from '../theme/layout';
import { useBack } from '../useBack';
import { hasTapped } from './useSiteNavigation';

/** Some sites accept only browsers that they know. */
const KNOWN_BROWSER =
  'Mozilla/5.0 (Linux; Android 8.0.0;) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/80.0.3987.132 Mobile Safari/537.36';

export interface SiteProps extends Pick<WebFrameProps, 'onMessage' | 'onUrlChanged' | 'callHosts'> {
  url?: string | null;
  /** The referrer that a phone sends. A browser sends its own. */
  referrer?: string;
  /** Shown instead of a URL. */
  html?: string;
  /** The name of the site, for screen readers. */
  title: string;
  loadingText?: string;
  /** Shows no skeleton while the site loads. */
  hideLoading?: boolean;
  /** Adds a cancel button while the site loads. It closes the page. */
  cancellable?: boolean;
  /** 0 sends the user agent of one fixed browser. */
  version?: number;
  /** Called each time that a page of the site has loaded. */
  onLoaded?: () => void;
  onFailed?: () => void;
  /** Called when the member goes back from the first page of the site. */
  onClose?: () => void;
}

/** A web site inside a page. "Back" goes back inside the site first. */
export function WebViewWidget({
  url,
  referrer,
  html,
  title,
  version,
  onLoaded,
  onFailed,
  onClose,
  ...options
}: SiteProps) {
  const { loadingText, hideLoading, cancellable, ...site } = options;
  const frame = useRef<WebFrameHandle>(null);
  const [canGoBack, setCanGoBack] = useState(false);
  const [state, setState] = useState<'loading' | 'loaded' | SiteTrouble>('loading');
  // A site's own error page counts as loaded too, and may do so before this view has rendered the failure.
  const hasFailed = useRef(false);
  const { close } = usePage();
  useSiteOnPage();

  const tryAgain = () => {
    hasFailed.current = false;
    setState('loading');
  };
  const goBack = useCallback(() => frame.current?.goBack(), []);
  const leave = useCallback(() => {
    onClose?.();
    close();
  }, [onClose, close]);
  useBack(canGoBack && state === 'loaded' ? goBack : onClose && leave);

  const address = webAddress(url);
  const source = html === undefined ? address && { address, referrer } : { html };
  if (!source) return <LoadFailed />;
  if (state !== 'loading' && state !== 'loaded') return <LoadState state={state} onRetry={tryAgain} />;
  return (
    <View style={fill}>
      <WebFrame
        {...site}
        ref={frame}
        source={source}
        title={title || (withoutQuery(address) ?? '')}
        userAgent={version === 0 ? KNOWN_BROWSER : undefined}
        hasTapped={hasTapped}
        onMoved={setCanGoBack}
        onLoaded={() => {
          if (hasFailed.current) return;
          setState('loaded');
          onLoaded?.();
        }}
        onFailed={(why) => {
          hasFailed.current = true;
          setState(why);
          onFailed?.();
        }}
      />
      <TapBlocker />
      {state === 'loading' && !hideLoading && (
        <SkeletonRows isText text={loadingText} onCancel={cancellable ? () => close() : undefined} />
      )}
    </View>
  );
}
