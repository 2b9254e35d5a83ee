import { useCallback, useRef, useState } from 'react';
import { View } from 'react-native';
import { usePage } from '../../core/Nav';
import { WebFrame } from '../../core/platform/webview';
import type { SiteTrouble, WebFrameHandle } from '../../core/platform/webview.types';
import { LoadState } from '../Load';
import { WaitingRows } from '../loading/WaitingRows';
import { useSiteOnPage } from '../Page';
import { Notice } from '../prompts/Notice';
import { TapCover } from '../TapRest';
import { fill } from '../theme/layout';
import { useBack } from '../useBack';
import { webAddress, withoutQuery } from './webAddress';

/** Some sites serve only browsers that they know. */
const KNOWN_BROWSER =
  'Mozilla/5.0 (Linux; Android 8.0.0;) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/80.0.3987.132 Mobile Safari/537.36';

export interface SiteProps {
  url?: string | null;
  /** The address that a phone names as the one the member comes from. A browser names its own. */
  referrer?: string;
  /** HTML to show in place of an address. */
  html?: string;
  /** What the site is; a screen reader names it so. */
  title: string;
  loadingText?: string;
  /** No busy view while the site loads. */
  hideLoading?: boolean;
  /** The busy view offers to close the page. */
  cancellable?: boolean;
  /** 0: the site is told of one fixed browser, whatever the phone has. */
  version?: number;
  /** Each time that a page of the site has loaded. */
  onLoaded?: () => void;
  onFailed?: () => void;
  /** The member goes back from the first page of the site. */
  onClose?: () => void;
  /** Takes what the site says through its channel `App`. */
  onMessage?: (text: string) => void;
  onUrlChanged?: (address: string) => void;
  /**
   * For a video call: the site may use camera and microphone, if the member lets it, and play by itself. So may these
   * hosts, to which it may lead on.
   */
  callHosts?: readonly string[];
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
  const { loadingText, hideLoading, cancellable, onMessage, onUrlChanged, callHosts } = options;
  const frame = useRef<WebFrameHandle>(null);
  const [canGoBack, setCanGoBack] = useState(false);
  const [state, setState] = useState<'loading' | 'loaded' | SiteTrouble>('loading');
  // A site's own page about an error loads as well, before this view has been drawn anew.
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
  if (!source) return <Notice />;
  if (state !== 'loading' && state !== 'loaded') return <LoadState state={state} onRetry={tryAgain} />;
  return (
    <View style={fill}>
      <WebFrame
        ref={frame}
        source={source}
        title={title || (withoutQuery(address) ?? '')}
        userAgent={version === 0 ? KNOWN_BROWSER : undefined}
        callHosts={callHosts}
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
        onMessage={onMessage}
        onUrlChanged={onUrlChanged}
      />
      <TapCover />
      {state === 'loading' && !hideLoading && (
        <WaitingRows text={loadingText} onCancel={cancellable ? () => close() : undefined} />
      )}
    </View>
  );
}
