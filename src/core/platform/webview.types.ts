import type { Ref } from 'react';

export interface WebFrameHandle {
  /** Goes back within the site. */
  goBack(): void;
}

export type SiteTrouble = 'refused' | 'no connection' | 'failed';

export interface WebFrameProps {
  ref: Ref<WebFrameHandle>;
  /** A full http(s) address, or HTML text, which runs without an origin. Some sites need the referrer. */
  source: { address: string; referrer?: string } | { html: string };
  /** The site's name for screen readers. */
  title: string;
  /** Called each time a page has loaded. */
  onLoaded: () => void;
  /** The page was refused, couldn't be reached, or has crashed. */
  onFailed: (why: SiteTrouble) => void;
  /** Called after each navigation within the site, with whether there is an earlier page. */
  onMoved: (canGoBack: boolean) => void;
  /** Whether the member has just tapped. Without a tap a site can't open the dialler or the mail app. */
  hasTapped: () => Promise<boolean>;
  /** Receives what the page passes to `App.postMessage`. Messages of other sites are ignored. */
  onMessage?: (text: string) => void;
  /**
   * Called with each new address. In a browser the app can't see it, so only pages that send their address are
   * reported.
   */
  onUrlChanged?: (address: string) => void;
  /**
   * For a video call: the opened site may autoplay media, and use the camera and microphone if the member allows it. So
   * may these hosts, in case the call redirects to them.
   */
  callHosts?: readonly string[];
  /** The user agent that the frame sends. Ignored in a browser. */
  userAgent?: string;
}
