import type { Ref } from 'react';

export interface WebFrameHandle {
  /** Goes back inside the site. */
  goBack(): void;
}

export type SiteTrouble = 'refused' | 'no connection' | 'failed';

export interface WebFrameProps {
  ref: Ref<WebFrameHandle>;
  /** A whole http(s) address, or HTML at hand, which runs without an origin. Some sites want to know who refers to them. */
  source: { address: string; referrer?: string } | { html: string };
  /** What a screen reader calls the site. */
  title: string;
  /** Each time that a page has come. */
  onLoaded: () => void;
  /** The page did not come, as it was refused or nobody could be reached; or it has ended by itself. */
  onFailed: (why: SiteTrouble) => void;
  /** After each move inside the site: whether there is an earlier page of it. */
  onMoved: (canGoBack: boolean) => void;
  /** Takes the texts that the page hands to `App.postMessage`. Only the site that was opened is heard. */
  onMessage?: (text: string) => void;
  /** Told of every new address. In a browser a site is on its own: there only a page that sends its address counts. */
  onUrlChanged?: (address: string) => void;
  /**
   * For a video call: the opened site may play media by itself, and use camera and microphone if the member lets it. So
   * may these hosts, to which the call may lead on.
   */
  callHosts?: readonly string[];
  /** The browser that the frame says it is; a real browser doesn't pretend. */
  userAgent?: string;
}
