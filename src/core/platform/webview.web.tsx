import { type RefObject, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { isReachable } from '../http/http';
import { onMemberChange } from '../session';
import { uuid } from '../utils';
import { Variables } from '../Variables';
import { reloadPage } from './reloadPage.web';
import { CHANNEL, originOf, talk, withScript } from './webChannel';
import type { SiteTrouble, WebFrameProps } from './webview.types';

/**
 * A page from the app's own address, or HTML text, could otherwise act as the app and read member data. In a sandbox
 * its origin is "null".
 */
const hasNoOrigin = (address: string | null): boolean =>
  address === null || originOf(address) === window.location.origin;

/**
 * A frame doesn't report that its page failed to load: it shows the browser's error page. Returns a promise that
 * resolves when a page without an origin has loaded from exactly the address that was opened.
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
    // A browser only says whether a foreign host answers. Don't request the page itself: some links work only once.
    void isReachable(originOf(address)).then((isThere) => isShown && !isThere && fail('no connection'));
    return () => {
      isShown = false;
    };
  }, [address, resolve]);
  return promise;
}

/** Reports whether a page from the app's own address has loaded. Returns a function that stops listening. */
function onArrival(address: string, tell: (trouble: SiteTrouble | null) => void): () => void {
  const loads = new PerformanceObserver((list) => {
    const [load] = list.getEntriesByName(address) as PerformanceResourceTiming[];
    if (!load) return;
    // There was no answer, or a redirect to a foreign host, which the browser doesn't report.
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
 * Accepts messages only from the opened site. A page without an origin proves itself by a secret at the end of its
 * address. It must also have loaded, because a redirect would pass the secret on.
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

/** The permissions for a video call, for the opened site and these hosts. */
function mediaFor(hosts: readonly string[]): string {
  const sites = ["'src'", ...hosts.map((host) => `https://${host}`)].join(' ');
  return ['camera', 'microphone', 'autoplay'].map((part) => `${part} ${sites}`).join('; ');
}

let hasShownSites = false;

// Sites in frames keep member data until the document that holds them is gone, so it is reloaded.
onMemberChange(() => {
  if (hasShownSites) reloadPage();
});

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
      // A frame's pages are entries in the window's history.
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
      // Its cookies and storage are separate and stay in memory.
      {...{ credentialless: true }}
      sandbox={`allow-scripts allow-forms allow-popups allow-downloads${isSealed ? '' : ' allow-same-origin'}`}
      allow={callHosts && mediaFor(callHosts)}
      onLoad={loaded}
      style={{ border: 0, width: '100%', height: '100%' }}
    />
  );
}
