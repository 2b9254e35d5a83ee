import { useImperativeHandle, useRef } from 'react';
import { WebView } from 'react-native-webview';
import type { WebFrameProps } from './webview.types';

/** A web site in a view of its own. Links that are no web pages go to the phone's app for them. */
export function WebFrame({ ref, address, title, onLoaded, onFailed, onMoved }: WebFrameProps) {
  const view = useRef<WebView<object>>(null);
  useImperativeHandle(ref, () => ({ goBack: () => view.current?.goBack() }), []);
  return (
    <WebView<object>
      ref={view}
      source={{ uri: address }}
      accessibilityLabel={title}
      originWhitelist={['http://*', 'https://*']}
      allowsInlineMediaPlayback
      mediaPlaybackRequiresUserAction={false}
      dataDetectorTypes="none"
      onLoad={onLoaded}
      onError={onFailed}
      onHttpError={onFailed}
      onNavigationStateChange={({ canGoBack }) => onMoved(canGoBack)}
    />
  );
}
