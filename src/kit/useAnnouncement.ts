import { Children, isValidElement, type ReactNode, useContext, useEffect } from 'react';
import { AccessibilityInfo, Platform } from 'react-native';
import { Nav, PageId } from '../core/Nav';

/** On a phone, the screen reader says this after what it is saying now. */
export const announce = (text: string): void =>
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });

const isPhone = Platform.OS !== 'web';
const live = isPhone ? null : ({ 'aria-live': 'polite' } as const);

const wordsIn = (content: ReactNode): string =>
  Children.toArray(content)
    .map((part) => (isValidElement<{ children?: ReactNode }>(part) ? wordsIn(part.props.children) : String(part)))
    .join('');

/**
 * Lets a screen reader announce the text of a view when it appears and when it changes. Spread the result on that view,
 * because a browser needs `aria-live` there.
 */
export function useAnnouncement(content: ReactNode) {
  const words = isPhone ? wordsIn(content) : '';
  const page = useContext(PageId);
  useEffect(() => {
    if (words && !Nav.isCovered(page)) announce(words);
  }, [words, page]);
  return live;
}
