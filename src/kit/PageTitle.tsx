import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { Platform, StyleSheet, Text, type TextProps } from 'react-native';
import { restoreFocus } from './restoreFocus';

/**
 * The title of a page. In a browser it also names the tab and takes the focus, so that a screen reader announces the
 * page. Phones do that by themselves.
 */
export function PageTitle({ style, ...props }: TextProps) {
  const screen = useContext(NavigationContext);
  const title = typeof props.children === 'string' ? props.children : undefined;
  useEffect(() => {
    // On a phone the navigator would only render the page again.
    if (Platform.OS === 'web') screen?.setOptions({ title });
  }, [screen, title]);
  useEffect(() => restoreFocus(null), []);
  return <Text {...props} style={[style, styles.withoutRing]} />;
}

const styles = StyleSheet.create({ withoutRing: { outlineStyle: 'solid', outlineWidth: 0 } });
