import { act, render } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { WebView } from 'react-native-webview';
import { WebFrame } from './webview';
import type { WebFrameProps } from './webview.types';

jest.unmock('./webview');
jest.mock('react-native-webview', () => ({ WebView: jest.fn(() => null) }));

const drawn = () => jest.mocked(WebView as unknown as jest.Mock).mock.lastCall?.[0] ?? {};
const at = (url: string) => ({ nativeEvent: { url } });

async function moveTo(url: string): Promise<void> {
  await act(() => drawn().onLoad(at(url)));
}

const frame = (more: Partial<WebFrameProps> = {}) => (
  <WebFrame
    ref={null}
    title="Call"
    source={{ address: 'https://queue.example/VC1' }}
    onLoaded={() => {}}
    onFailed={() => {}}
    onMoved={() => {}}
    hasTapped={async () => true}
    {...more}
  />
);

/** Android reads it with tools/withCamerasForCallsOnly.js. */
const seeing = (): string | undefined => drawn().allowingReadAccessToURL;

test('in a call the camera is open to the site after the redirect, and to the hosts of the edition', async () => {
  await render(frame({ callHosts: ['room.example:8443'] }));
  expect(seeing()).toBe('*');
  await moveTo('https://call.example/VC1');
  await moveTo('https://ads.example/');
  expect(seeing()).toBe('call.example room.example:8443');
});

test('outside a call no site can use the camera', async () => {
  await render(frame());
  await moveTo('https://queue.example/VC1');
  expect([seeing(), drawn().mediaCapturePermissionGrantType]).toEqual([undefined, 'deny']);
});

const pages = ['https://queue.example/VC1', 'https://ads.example/', 'about:blank'];

test.each([
  ['a site', { address: 'https://queue.example/VC1' }, ['https://queue.example/VC1']],
  ['HTML text', { html: '<p>Hello</p>' }, ['about:blank']],
])('only %s that was opened can send messages, even after a redirect', async (_, source, heard) => {
  const onMessage = jest.fn();
  await render(frame({ source, onMessage }));
  await moveTo('https://ads.example/');
  for (const url of pages) drawn().onMessage({ nativeEvent: { url, data: url } });
  expect(onMessage.mock.calls).toEqual(heard.map((url) => [url]));
});

test.each(['onRenderProcessGone', 'onContentProcessDidTerminate'])(
  'a page that the phone has ended to save memory shows an error: %s',
  async (event) => {
    const onFailed = jest.fn();
    await render(frame({ onFailed }));
    drawn()[event]({ nativeEvent: {} });
    expect(onFailed).toHaveBeenCalledWith('failed');
  },
);

test.each([
  ['and the dialler after a tap', true, [['tel:0860123456']]],
  ['alone without a tap', false, []],
])('a site can open web pages %s, but no other app', async (_, isTapped, calls) => {
  const opened = jest.spyOn(Linking, 'openURL').mockReset().mockResolvedValue(undefined);
  await render(frame({ hasTapped: async () => isTapped }));
  const links = ['https://ads.example/', 'tel:0860123456', 'intent://scan', 'file:///data'];
  expect(links.map((url) => drawn().onShouldStartLoadWithRequest({ url }))).toEqual([true, false, false, false]);
  await new Promise(setImmediate);
  expect(opened.mock.calls).toEqual(calls);
});
