import { NavigationContext } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useContext, useEffect } from 'react';
import { Platform, StatusBar } from 'react-native';
import type { Screens } from '../core/Nav';

/** Has the phone write the time and its signs so that they show on the page. An iPhone asks the page's screen for it. */
export function PhoneBar({ isOnDark }: { isOnDark: boolean }) {
  const screen = useContext(NavigationContext) as NativeStackNavigationProp<Screens> | undefined;
  const statusBarStyle = isOnDark ? 'light' : 'dark';
  useEffect(() => {
    if (Platform.OS === 'ios') screen?.setOptions({ statusBarStyle });
  }, [screen, statusBarStyle]);
  return <StatusBar barStyle={`${statusBarStyle}-content`} />;
}
