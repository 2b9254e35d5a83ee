import { Platform } from 'react-native';

const isInSight = (element: Element): boolean => element.checkVisibility({ visibilityProperty: true });

const isOnPage = ({ activeElement, body }: Document): boolean =>
  activeElement !== null && activeElement !== body && isInSight(activeElement);

/**
 * In a browser: gives the keyboard back to a control. Where that has gone, or there was none, the page begins at its
 * title, so that a screen reader says where one is; unless the page has chosen a field for it.
 */
export function returnFocus(control: HTMLElement | null): void {
  if (Platform.OS !== 'web') return;
  control?.focus();
  if (isOnPage(document)) return;
  const title = Array.from(document.querySelectorAll<HTMLElement>('h1')).find(isInSight);
  if (!title) return;
  title.tabIndex = -1;
  title.focus({ preventScroll: true });
}
