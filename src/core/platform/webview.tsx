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

/** Android lets every page use what the app may use, so pages of other hosts must find neither camera nor microphone. */
const cameraOnlyOn = (hosts: readonly string[]): string =>
  `if (!${JSON.stringify(hosts)}.includes(location.host)) Object.defineProperty(navigator, 'mediaDevices', { value: undefined });`;

/** With its port, if it has one of its own. */
const hostIn = (origin: string): string => origin.split('//')[1] ?? '';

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
  const [shown, setShown] = useState('null');
  const lastUrl = useRef('');
  /** Where the opened address led to, once it has loaded. */
  const [landed, setLanded] = useState<string | null>(null);
  const site = landed ?? shown;

  const isHtml = 'html' in source;
  const line = onMessage ? talk(CHANNEL) + carrier : '';
  /** Those that may see and hear the member. Where the opened address leads is known only once it has loaded. */
  const seeing = callHosts ? [hostIn(site), ...callHosts] : [];
  const rule = callHosts && !landed ? '' : cameraOnlyOn(seeing);
  const script = `${rule}${isHtml ? '' : line}`;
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
      // Of a frame within the call an iPhone asks the member.
      mediaCapturePermissionGrantType={seeing.includes(hostIn(shown)) ? 'grantIfSameHostElsePrompt' : 'deny'}
      dataDetectorTypes="none"
      onLoadStart={({ nativeEvent }) => setShown(originOf(nativeEvent.url))}
      onLoad={({ nativeEvent }) => {
        setLanded((earlier) => earlier ?? originOf(nativeEvent.url));
        onLoaded();
      }}
      onError={() => onFailed('no connection')}
      onHttpError={() => onFailed('refused')}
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
