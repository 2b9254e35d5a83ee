import type { Ref } from 'react';

export interface WebFrameHandle {
  /** Goes back inside the site. */
  goBack(): void;
}

export interface WebFrameProps {
  ref: Ref<WebFrameHandle>;
  /** A whole http(s) address. */
  address: string;
  /** What a screen reader calls the site. */
  title: string;
  onLoaded: () => void;
  onFailed: () => void;
  /** After each move inside the site: whether there is an earlier page of it. */
  onMoved: (canGoBack: boolean) => void;
}
