import { Platform } from 'react-native';

const isInSight = (element: Element): boolean => element.checkVisibility({ visibilityProperty: true });

const isOnPage = ({ activeElement, body }: Document): boolean =>
  activeElement !== null && activeElement !== body && isInSight(activeElement);

/**
 * In a browser, returns the focus to a control. If there is none any more, the focus goes to the page's title, so that
 * a screen reader announces the page. A field that has the focus already keeps it.
 */
export function restoreFocus(control: HTMLElement | null): void {
  if (Platform.OS !== 'web') return;
  control?.focus({ preventScroll: true });
  if (isOnPage(document)) return;
  const title = Array.from(document.querySelectorAll<HTMLElement>('h1')).find(isInSight);
  if (!title) return;
  title.tabIndex = -1;
  title.focus({ preventScroll: true });
}
