import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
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

/** A page from the app's own address would otherwise act as the app, with the member's data in reach. */
function sandboxFor(address: string): string {
  const isForeign = new URL(address).origin !== window.location.origin;
  return `allow-scripts allow-forms allow-popups allow-downloads${isForeign ? ' allow-same-origin' : ''}`;
}

/** A web site in a sandboxed frame. */
export function WebFrame({ ref, address, title, onLoaded, onFailed, onMoved }: WebFrameProps) {
  const [isReachable, setReachable] = useState(false);
  const position = useRef({ page: 0, step: 1 });

  useImperativeHandle(ref, () => ({
    goBack: () => {
      position.current.step = -1;
      // A frame's pages are entries of the window's history.
      window.history.back();
    },
  }));

  const decide = useEffectEvent((reached: boolean) => (reached ? setReachable(true) : onFailed()));
  useEffect(() => {
    let isShown = true;
    void canBeReached(address).then((reached) => isShown && decide(reached));
    return () => {
      isShown = false;
    };
  }, [address]);

  const loaded = () => {
    const { page, step } = position.current;
    position.current = { page: page + step, step: 1 };
    onMoved(position.current.page > 1);
    onLoaded();
  };
  if (!isReachable) return null;
  return (
    <iframe
      title={title}
      src={address}
      sandbox={sandboxFor(address)}
      onLoad={loaded}
      style={{ border: 0, width: '100%', height: '100%' }}
    />
  );
}
