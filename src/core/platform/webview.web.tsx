import { type RefObject, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { channel, originOf, withScript } from './webChannel';
import type { WebFrameProps } from './webview.types';

const CONNECT_TIMEOUT = 30_000;

/** A frame never says that its page failed to come, so the app asks first. Of a foreign site it hears only "yes" or "no". */
async function canBeReached(address: string): Promise<boolean> {
  const enough = new AbortController();
  const signal = AbortSignal.any([enough.signal, AbortSignal.timeout(CONNECT_TIMEOUT)]);
  try {
    const reply = await fetch(address, { mode: 'no-cors', signal });
    enough.abort();
    return reply.ok || reply.type === 'opaque';
  } catch {
    return false;
  }
}

/** Whether the page can be shown: HTML at hand always, an address once it has answered. */
function useReachable(address: string | null, onFailed: () => void): boolean {
  const [isReachable, setReachable] = useState(address === null);
  const decide = useEffectEvent((reached: boolean) => (reached ? setReachable(true) : onFailed()));
  useEffect(() => {
    if (address === null) return;
    let isShown = true;
    void canBeReached(address).then((reached) => isShown && decide(reached));
    return () => {
      isShown = false;
    };
  }, [address]);
  return isReachable;
}

/**
 * A page from the app's own address, or HTML at hand, would otherwise act as the app, with the member's data in reach.
 * In its sandbox its origin is "null".
 */
const hasNoOrigin = (address: string | null): boolean =>
  address === null || originOf(address) === window.location.origin;

/** Whether a text is the address of the page that sent it. */
const isAddressOf = (origin: string, text: unknown): text is string =>
  typeof text === 'string' &&
  /^https?:/.test(text) &&
  (originOf(text) === origin || (origin === 'null' && hasNoOrigin(text)));

type Listeners = Pick<WebFrameProps, 'onMessage' | 'onUrlChanged'>;

function useMessages(frame: RefObject<HTMLIFrameElement | null>, site: string, listeners: Listeners): void {
  const receive = useEffectEvent(({ source, origin, data }: MessageEvent) => {
    // Other frames speak too, and this one may hold another site by now.
    if (source !== frame.current?.contentWindow) return;
    if (data?.channel === 'App' && origin === site) listeners.onMessage?.(String(data.data));
    if (isAddressOf(origin, data)) listeners.onUrlChanged?.(data);
  });
  useEffect(() => {
    const listener = (message: MessageEvent) => receive(message);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);
}

/** A web site in a sandboxed frame. */
export function WebFrame({ ref, source, title, onLoaded, onFailed, onMoved, hasMedia, ...listeners }: WebFrameProps) {
  const address = 'address' in source ? source.address : null;
  const isReachable = useReachable(address, onFailed);
  const isSealed = hasNoOrigin(address);
  const frame = useRef<HTMLIFrameElement>(null);
  useMessages(frame, isSealed ? 'null' : originOf(String(address)), listeners);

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

  if (!isReachable) return null;
  return (
    <iframe
      ref={frame}
      title={title}
      {...('html' in source ? { srcDoc: withScript(source.html, channel) } : { src: source.address })}
      sandbox={`allow-scripts allow-forms allow-popups allow-downloads${isSealed ? '' : ' allow-same-origin'}`}
      allow={hasMedia ? 'camera; microphone; autoplay' : undefined}
      onLoad={loaded}
      style={{ border: 0, width: '100%', height: '100%' }}
    />
  );
}
