import { Children, isValidElement, type ReactNode, useEffect } from 'react';
import { AccessibilityInfo, Platform } from 'react-native';

/** Has a phone's screen reader say something, once it has ended what it is saying. */
export const announce = (text: string): void =>
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });

const isPhone = Platform.OS !== 'web';
const live = isPhone ? null : ({ 'aria-live': 'polite' } as const);

const wordsIn = (content: ReactNode): string =>
  Children.toArray(content)
    .map((part) => (isValidElement<{ children?: ReactNode }>(part) ? wordsIn(part.props.children) : String(part)))
    .join('');

/**
 * Has a screen reader say the words of a view when they come, and again when they change. What this answers belongs to
 * that view: a browser reads them there, a phone would keep silent.
 */
export function useAnnouncement(content: ReactNode) {
  const words = isPhone ? wordsIn(content) : '';
  useEffect(() => {
    if (words) announce(words);
  }, [words]);
  return live;
}
