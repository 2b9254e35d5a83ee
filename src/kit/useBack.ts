import { NavigationContext } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { createContext, type Dispatch, type SetStateAction, useContext, useEffect } from 'react';
import { BackHandler, Platform } from 'react-native';
import { addBackHandler, type Screens } from '../core/Nav';
import { goBack } from '../core/tapOnItsWay';

type Back = () => void;

/** What "back" does instead of closing the page. The surrounding `Page` keeps it. */
export const BackContext = createContext<{
  back?: Back;
  setBack: Dispatch<SetStateAction<Back | undefined>>;
}>({ setBack: () => {} });

/**
 * While `back` is given, the arrow of the app bar and Android's back key call it instead of closing the page.
 * An iPhone's swipe can only close the page, so it is disabled meanwhile.
 */
export function useBack(back: Back | undefined): void {
  const { setBack } = useContext(BackContext);
  const screen = useContext(NavigationContext) as NativeStackNavigationProp<Screens> | undefined;
  const gestureEnabled = back === undefined;
  useEffect(() => {
    if (Platform.OS === 'ios') screen?.setOptions({ gestureEnabled });
  }, [screen, gestureEnabled]);
  useEffect(() => {
    if (!back) return;
    setBack(() => back);
    const presses = BackHandler.addEventListener('hardwareBackPress', () => {
      // Only the page on top may use the key.
      if (screen && !screen.isFocused()) return false;
      goBack(back);
      return true;
    });
    return () => {
      setBack(undefined);
      presses.remove();
    };
  }, [back, setBack, screen]);
}

/** The same for steps within a page, which a browser's "back" undoes too. Web views have their own history. */
export function useStepBack(back: Back | undefined): void {
  useBack(back);
  useEffect(() => (back ? addBackHandler(back) : undefined), [back]);
}
