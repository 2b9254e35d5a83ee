import { NavigationContext } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useContext, useEffect } from 'react';
import { StatusBar as PhoneStatusBar, Platform } from 'react-native';
import type { Screens } from '../core/Nav';

/** Sets the colour of the status bar's text. On an iPhone it is an option of the screen. */
export function StatusBar({ isOnDark }: { isOnDark: boolean }) {
  const screen = useContext(NavigationContext) as NativeStackNavigationProp<Screens> | undefined;
  const statusBarStyle = isOnDark ? 'light' : 'dark';
  useEffect(() => {
    if (Platform.OS === 'ios') screen?.setOptions({ statusBarStyle });
  }, [screen, statusBarStyle]);
  return <PhoneStatusBar barStyle={`${statusBarStyle}-content`} />;
}
