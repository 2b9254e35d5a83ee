import { useImperativeHandle, useRef, useState } from 'react';
import { WebView } from 'react-native-webview';
import { links } from './links';
import { CHANNEL, originOf, talk, withScript } from './webChannel';
import type { WebFrameProps } from './webview.types';

/** Carries what the page posts to itself over to the app, once. */
const carrier = `
if (!window.isHeardByApp) window.addEventListener('message', ({ source, data }) => {
  if (source === window && data && data.channel === '${CHANNEL}') window.ReactNativeWebView.postMessage(data.data);
});
window.isHeardByApp = true;
`;

/** With its port, if it has one of its own. */
const hostIn = (address: string): string => originOf(address).split('//')[1] ?? '';

/** Only web pages open in the view; links to the dialler or the mail app go there, all others nowhere. */
function opensHere({ url }: { url: string }): boolean {
  if (/^(https?|about):/i.test(url)) return true;
  if (links.canOpen(url)) links.open(url).catch(() => {});
  return false;
}

/** A web site in a view of its own. */
export function WebFrame({ ref, source, title, onLoaded, onFailed, onMoved, ...options }: WebFrameProps) {
  const { onMessage, onUrlChanged, callHosts, userAgent } = options;
  const view = useRef<WebView<object>>(null);
  useImperativeHandle(ref, () => ({ goBack: () => view.current?.goBack() }), []);
  const lastUrl = useRef('');
  /** Where the address of a call has led to, once it has loaded. */
  const [landed, setLanded] = useState<string | null>(null);
  /** To Android, which asks tools/withCamerasForCallsOnly.js. An iPhone shows calls in its own browser. */
  const seeing = callHosts && (landed ? [landed, ...callHosts].join(' ') : '*');

  const isHtml = 'html' in source;
  /** No other is heard, wherever this one leads. */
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
      // Again once the page has come: on Android the first run may still have met the page before it.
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
      // A phone that is short of memory ends pages while the member looks at another app.
      onRenderProcessGone={() => onFailed('failed')}
      onContentProcessDidTerminate={() => onFailed('failed')}
      onNavigationStateChange={({ url, canGoBack }) => {
        onMoved(canGoBack);
        // Each move is reported when it begins and when it ends.
        if (url !== lastUrl.current) onUrlChanged?.(url);
        lastUrl.current = url;
      }}
      onMessage={onMessage && (({ nativeEvent }) => originOf(nativeEvent.url) === site && onMessage(nativeEvent.data))}
    />
  );
}
