import { type RefObject, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { isReachable } from '../http/http';
import { onMemberChange } from '../session';
import { uuid } from '../utils';
import { Variables } from '../Variables';
import { loadAnew } from './loadAnew.web';
import { CHANNEL, originOf, talk, withScript } from './webChannel';
import type { SiteTrouble, WebFrameProps } from './webview.types';

/**
 * A page from the app's own address, or HTML at hand, would otherwise act as the app, with the member's data in reach.
 * In its sandbox its origin is "null".
 */
const hasNoOrigin = (address: string | null): boolean =>
  address === null || originOf(address) === window.location.origin;

/**
 * A frame never says that its page failed to come: it shows the browser's own page about that. Answers what waits until a
 * page without an origin has come from the very address that was opened.
 */
function useArrival(address: string | null, onFailed: WebFrameProps['onFailed']): Promise<void> {
  const fail = useEffectEvent(onFailed);
  const [{ promise, resolve }] = useState(() => Promise.withResolvers<void>());
  useEffect(() => {
    if (address !== null && hasNoOrigin(address))
      return onArrival(address, (trouble) => (trouble ? fail(trouble) : resolve()));
    resolve();
    if (address === null) return;
    let isShown = true;
    // Of a foreign site a browser says only whether it is there. Its page is left alone: some links work once.
    void isReachable(originOf(address)).then((isThere) => isShown && !isThere && fail('no connection'));
    return () => {
      isShown = false;
    };
  }, [address, resolve]);
  return promise;
}

/** Tells how a page of the app's own address has come, once it has loaded. Answers the way to stop listening. */
function onArrival(address: string, tell: (trouble: SiteTrouble | null) => void): () => void {
  const loads = new PerformanceObserver((list) => {
    const [load] = list.getEntriesByName(address) as PerformanceResourceTiming[];
    if (!load) return;
    // Nobody has answered, or a foreign host to which the address leads on: that one is not told of.
    if (load.responseStart === 0) tell('no connection');
    else tell(load.responseStatus >= 400 ? 'refused' : null);
  });
  loads.observe({ type: 'resource' });
  return () => loads.disconnect();
}

interface Listeners extends Pick<WebFrameProps, 'onMessage' | 'onUrlChanged'> {
  secret: string;
  arrival: Promise<void>;
}

/**
 * Only the opened site is heard. One without an origin shows by a secret at the end of its address that it is the one, and
 * has to have arrived: if the address leads on, so does the secret.
 */
function useMessages(
  frame: RefObject<HTMLIFrameElement | null>,
  site: string,
  { secret, arrival, onMessage, onUrlChanged }: Listeners,
): void {
  const receive = useEffectEvent(async ({ source, origin, data }: MessageEvent) => {
    if (source !== frame.current?.contentWindow || origin !== site) return;
    await arrival;
    if (data?.channel === CHANNEL + secret) onMessage?.(String(data.data));
    const isAddress = typeof data === 'string' && /^https?:/.test(data) && data.endsWith(secret);
    if (isAddress && (secret || originOf(data) === site)) onUrlChanged?.(data.slice(0, data.length - secret.length));
  });
  useEffect(() => {
    const listener = (message: MessageEvent) => void receive(message);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);
}

/** What a video call needs, for the opened site and these hosts. */
function mediaFor(hosts: readonly string[]): string {
  const sites = ["'src'", ...hosts.map((host) => `https://${host}`)].join(' ');
  return ['camera', 'microphone', 'autoplay'].map((part) => `${part} ${sites}`).join('; ');
}

let hasShownSites = false;

// What sites keep of the member goes with the document that framed them, and no sooner.
onMemberChange(() => {
  if (hasShownSites) loadAnew();
});

/** A web site in a sandboxed frame. */
export function WebFrame({ ref, source, title, onLoaded, onFailed, onMoved, callHosts, ...listeners }: WebFrameProps) {
  const address = 'address' in source ? source.address : null;
  const isSealed = hasNoOrigin(address);
  const [key] = useState(uuid);
  const secret = isSealed ? `#${key}` : '';
  const opened = address && (address.includes('#') ? address : address + secret);
  const frame = useRef<HTMLIFrameElement>(null);
  const arrival = useArrival(opened, onFailed);
  useMessages(frame, isSealed ? 'null' : originOf(String(address)), { secret, arrival, ...listeners });
  useEffect(() => {
    hasShownSites ||= !isSealed && Variables.primaryUser !== null;
  }, [isSealed]);

  const position = useRef({ page: 0, step: 1 });
  useImperativeHandle(ref, () => ({
    goBack: () => {
      position.current.step = -1;
      // A frame's pages are entries of the window's history.
      window.history.back();
    },
  }));
  const loaded = () => {
    const { page, step } = position.current;
    position.current = { page: page + step, step: 1 };
    onMoved(position.current.page > 1);
    onLoaded();
  };

  return (
    <iframe
      ref={frame}
      title={title}
      {...('html' in source
        ? { srcDoc: withScript(source.html, talk(CHANNEL + secret)) }
        : { src: opened ?? undefined })}
      // Its cookies and its store are its own, and stay in memory.
      {...{ credentialless: true }}
      sandbox={`allow-scripts allow-forms allow-popups allow-downloads${isSealed ? '' : ' allow-same-origin'}`}
      allow={callHosts && mediaFor(callHosts)}
      onLoad={loaded}
      style={{ border: 0, width: '100%', height: '100%' }}
    />
  );
}
