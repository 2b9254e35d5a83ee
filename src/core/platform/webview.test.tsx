import { act, render } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { WebView } from 'react-native-webview';
import { WebFrame } from './webview';

jest.unmock('./webview');
jest.mock('react-native-webview', () => ({ WebView: jest.fn(() => null) }));

const drawn = () => jest.mocked(WebView as unknown as jest.Mock).mock.lastCall?.[0] ?? {};
const at = (url: string) => ({ nativeEvent: { url } });

/** Whether a page at this address finds a camera on Android, which runs the script first. */
function findsCamera(url: string): boolean {
  const navigator = { mediaDevices: {} };
  const page = { addEventListener: () => {} };
  new Function('location', 'navigator', 'window', drawn().injectedJavaScript)(new URL(url), navigator, page);
  return navigator.mediaDevices !== undefined;
}

async function moveTo(url: string): Promise<void> {
  await act(() => drawn().onLoadStart(at(url)));
  await act(() => drawn().onLoad(at(url)));
}

const frame = (callHosts?: string[], onMessage?: (text: string) => void) => (
  <WebFrame
    ref={null}
    title="Call"
    source={{ address: 'https://queue.example/VC1' }}
    callHosts={callHosts}
    onMessage={onMessage}
    onLoaded={() => {}}
    onFailed={() => {}}
    onMoved={() => {}}
  />
);

test('in a call the site that it leads to finds a camera, and so do the hosts that the edition names', async () => {
  await render(frame(['room.example:8443']));
  await moveTo('https://call.example/VC1');
  const pages = [
    'https://call.example/VC1',
    'https://room.example:8443/',
    'https://room.example/',
    'https://ads.example/',
  ];
  expect(pages.map(findsCamera)).toEqual([true, true, false, false]);
  const grants: string[] = [];
  for (const page of pages) {
    await moveTo(page);
    grants.push(drawn().mediaCapturePermissionGrantType);
  }
  const asked = 'grantIfSameHostElsePrompt';
  expect(grants).toEqual([asked, asked, 'deny', 'deny']);
  expect(drawn().userAgent).toBeUndefined();
});

test('outside a call no site finds one', async () => {
  await render(frame());
  await moveTo('https://queue.example/VC1');
  expect(findsCamera('https://queue.example/VC1')).toBe(false);
  expect(drawn().mediaCapturePermissionGrantType).toBe('deny');
});

test('only the site that was opened is heard, wherever it leads', async () => {
  const heard = jest.fn();
  await render(frame(undefined, heard));
  await moveTo('https://queue.example/VC1');
  await moveTo('https://ads.example/');
  const say = (url: string) => drawn().onMessage({ nativeEvent: { url, data: url } });
  for (const url of ['https://queue.example/VC1', 'https://ads.example/', 'about:blank']) say(url);
  expect(heard.mock.calls).toEqual([['https://queue.example/VC1']]);
});

test('a site opens web pages and has a number dialled, but starts no other app', async () => {
  const opened = jest.spyOn(Linking, 'openURL').mockResolvedValue();
  await render(frame());
  const links = ['https://ads.example/', 'tel:0860123456', 'intent://scan', 'file:///data'];
  expect(links.map((url) => drawn().onShouldStartLoadWithRequest({ url }))).toEqual([true, false, false, false]);
  expect(opened.mock.calls).toEqual([['tel:0860123456']]);
});
