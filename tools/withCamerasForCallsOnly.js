// On Android any page in a web view may film and listen once the app may: its package asks nobody. With this it refuses all
// but the pages that core/platform/webview.tsx names, in a property that means something to iPhones alone.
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
