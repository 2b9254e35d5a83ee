import { type RefObject, useRef, useState } from 'react';
import type { WebFrameHandle } from '../../core/platform/webview.types';

export interface Site {
  frame: RefObject<WebFrameHandle | null>;
  onMoved: (canGoBack: boolean) => void;
  /** Goes back inside the site; undefined at its first page, where "back" closes the app's page. */
  onBack: (() => void) | undefined;
}

/** Joins the back arrow of a page to the web site that the page shows. */
export function useSite(): Site {
  const frame = useRef<WebFrameHandle>(null);
  const [canGoBack, onMoved] = useState(false);
  return { frame, onMoved, onBack: canGoBack ? () => frame.current?.goBack() : undefined };
}
