// On Android the web view grants camera and microphone to every page, once the app has the permission. This patch
// denies them to all hosts but those that core/platform/webview.tsx names. The property that carries them has a meaning
// only on iOS.
const overlay = require('./overlay');

const mends = [
  {
    file: 'main/java/com/reactnativecommunity/webview/RNCWebView.java',
    before: 'protected boolean nestedScrollEnabled = false;',
    mend: `/** Hosts whose pages may see and hear the member, with blanks between them. "*" is any, null none. */
    protected @Nullable
    String callHosts;
    `,
  },
  {
    file: 'newarch/com/reactnativecommunity/webview/RNCWebViewManager.java',
    instead: 'public void setAllowingReadAccessToURL(RNCWebViewWrapper view, @Nullable String value) {}',
    mend: `public void setAllowingReadAccessToURL(RNCWebViewWrapper view, @Nullable String value) {
        view.getWebView().callHosts = value;
    }`,
  },
  {
    file: 'main/java/com/reactnativecommunity/webview/RNCWebChromeClient.java',
    instead: 'public void onPermissionRequest(final PermissionRequest request) {',
    mend: `public void onPermissionRequest(final PermissionRequest request) {
        // A frame within the page has camera and microphone only from it.
        String hosts = mWebView.callHosts;
        String host = Uri.parse(String.valueOf(mWebView.getUrl())).getAuthority();
        if (hosts == null || !(hosts.equals("*") || Arrays.asList(hosts.split(" ")).contains(host))) {
            request.deny();
            return;
        }`,
  },
  {
    file: 'main/java/com/reactnativecommunity/webview/RNCWebChromeClient.java',
    before: 'import java.util.Collections;',
    mend: 'import java.util.Arrays;\n',
  },
];

module.exports = overlay(
  'react-native-webview',
  'android/src',
  mends,
  'any web page could see and hear the member on Android',
);
