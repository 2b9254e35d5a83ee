import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useRef } from 'react';
import { type HostInstance, Platform, StyleSheet, Text, type TextProps } from 'react-native';

/** The page that one came from is hidden by now, and whatever had the focus there with it. */
const hasFocusInSight = ({ activeElement, body }: Document): boolean =>
  activeElement !== null && activeElement !== body && activeElement.getClientRects().length > 0;

/**
 * A page that comes into sight begins at its title, so that a screen reader says where one is; unless the page chose
 * a field for it, or one is back at the control that led away.
 */
function beginAt(title: HTMLElement): void {
  if (hasFocusInSight(document)) return;
  title.tabIndex = -1;
  title.focus({ preventScroll: true });
}

/** The title of a page, which a browser also shows on its tab. Phones tell of a new page by themselves. */
export function PageTitle({ style, ...props }: TextProps) {
  const screen = useContext(NavigationContext);
  const view = useRef<HostInstance>(null);
  const title = typeof props.children === 'string' ? props.children : undefined;
  useEffect(() => screen?.setOptions({ title }), [screen, title]);
  useEffect(() => {
    if (Platform.OS !== 'web') return;
    const begin = () => beginAt(view.current as unknown as HTMLElement);
    begin();
    return screen?.addListener('focus', begin);
  }, [screen]);
  return <Text {...props} ref={view} style={[style, styles.withoutRing]} />;
}

const styles = StyleSheet.create({ withoutRing: { outlineStyle: 'solid', outlineWidth: 0 } });
