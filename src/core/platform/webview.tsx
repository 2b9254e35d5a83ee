import { useImperativeHandle, useRef, useState } from 'react';
import { WebView } from 'react-native-webview';
import { links } from './links';
import { CHANNEL, originOf, talk, withScript } from './webChannel';
import type { WebFrameProps } from './webview.types';

/** Forwards to the app what the page posts to itself. Registers only once per page. */
const carrier = `
if (!window.isHeardByApp) window.addEventListener('message', ({ source, data }) => {
  if (source === window && data && data.channel === '${CHANNEL}') window.ReactNativeWebView.postMessage(data.data);
});
window.isHeardByApp = true;
`;

/** With the port, if there is one. */
const hostIn = (address: string): string => originOf(address).split('//')[1] ?? '';

export function WebFrame({ ref, source, title, onLoaded, onFailed, onMoved, ...options }: WebFrameProps) {
  const { hasTapped, onMessage, onUrlChanged, callHosts, userAgent } = options;
  const view = useRef<WebView<object>>(null);
  useImperativeHandle(ref, () => ({ goBack: () => view.current?.goBack() }), []);
  const lastUrl = useRef('');
  /** The host that the call's address has redirected to. */
  const [landed, setLanded] = useState<string | null>(null);
  /**
   * The hosts that may use the camera. Android reads them with tools/withCamerasForCallsOnly.js; iOS shows calls in its
   * own browser.
   */
  const seeing = callHosts && (landed ? [landed, ...callHosts].join(' ') : '*');

  const openOutside = async (url: string) => void ((await hasTapped()) && (await links.open(url)));
  /** Only web pages open in the view. Phone and e-mail links open their own app; all other links are blocked. */
  const opensHere = ({ url }: { url: string }): boolean => {
    if (/^(https?|about):/i.test(url)) return true;
    if (links.canOpen(url)) openOutside(url).catch(() => {});
    return false;
  };

  const isHtml = 'html' in source;
  /** Messages of other sites are ignored, even if this one redirects to them. */
  const site = isHtml ? 'null' : originOf(source.address);
  const line = onMessage ? talk(CHANNEL) + carrier : '';
  const script = isHtml ? undefined : line;
  return (
    <WebView<object>
      ref={view}
      source={
        isHtml
          ? { html: withScript(source.html, line) }
          : { uri: source.address, headers: source.referrer ? { Referer: source.referrer } : undefined }
      }
      accessibilityLabel={title}
      userAgent={userAgent}
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={opensHere}
      setSupportMultipleWindows={false}
      injectedJavaScriptBeforeContentLoaded={script}
      // Runs again after loading: on Android the first run may have reached the previous page.
      injectedJavaScript={script}
      allowsInlineMediaPlayback
      mediaPlaybackRequiresUserAction={!callHosts}
      allowingReadAccessToURL={seeing}
      mediaCapturePermissionGrantType="deny"
      dataDetectorTypes="none"
      onLoad={({ nativeEvent }) => {
        setLanded((earlier) => earlier ?? hostIn(nativeEvent.url));
        onLoaded();
      }}
      onError={() => onFailed('no connection')}
      onHttpError={() => onFailed('refused')}
      // A phone that is short of memory ends pages while the member uses another app.
      onRenderProcessGone={() => onFailed('failed')}
      onContentProcessDidTerminate={() => onFailed('failed')}
      onNavigationStateChange={({ url, canGoBack }) => {
        onMoved(canGoBack);
        // Each navigation is reported when it begins and when it ends.
        if (url !== lastUrl.current) onUrlChanged?.(url);
        lastUrl.current = url;
      }}
      onMessage={onMessage && (({ nativeEvent }) => originOf(nativeEvent.url) === site && onMessage(nativeEvent.data))}
    />
  );
}
