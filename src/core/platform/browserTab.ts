import { openBrowserAsync, WebBrowserPresentationStyle } from 'expo-web-browser';

interface Colours {
  bar: string;
  controls: string;
}

/** The phone's own browser, shown over the app. The site and the app can't read each other's data. */
export interface BrowserTab {
  /** On iOS it resolves when the member has closed the browser. */
  open(address: string, colours: Colours): Promise<void>;
}

/** Null when the app itself runs in a browser: use `links` there, right after a tap. */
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
