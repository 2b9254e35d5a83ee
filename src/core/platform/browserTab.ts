import { openBrowserAsync, WebBrowserPresentationStyle } from 'expo-web-browser';

interface Colours {
  bar: string;
  controls: string;
}

/** The phone's own browser, over the app: a site in it can neither see into the app nor be seen by it. */
export interface BrowserTab {
  /** Ends, on an iPhone, once the member has closed it. */
  open(address: string, colours: Colours): Promise<void>;
}

/** Null where the app runs in a browser itself: that one opens a site only right after a tap, as `links` does. */
export const browserTab: BrowserTab | null = {
  async open(address, { bar, controls }) {
    await openBrowserAsync(address, {
      toolbarColor: bar,
      controlsColor: controls,
      enableBarCollapsing: true,
      presentationStyle: WebBrowserPresentationStyle.FULL_SCREEN,
      dismissButtonStyle: 'close',
    });
  },
};
