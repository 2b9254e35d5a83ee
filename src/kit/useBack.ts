import { createContext, type Dispatch, type SetStateAction, useContext, useEffect } from 'react';
import { BackHandler } from 'react-native';

type Back = () => void;

/** What "back" does on a page in place of closing it; the page's frame holds it. */
export const BackContext = createContext<{
  back?: Back;
  setBack: Dispatch<SetStateAction<Back | undefined>>;
}>({ setBack: () => {} });

/** While `back` is given, the arrow of the app bar and Android's key call it in place of closing the page. */
export function useBack(back: Back | undefined): void {
  const { setBack } = useContext(BackContext);
  useEffect(() => {
    if (!back) return;
    setBack(() => back);
    const presses = BackHandler.addEventListener('hardwareBackPress', () => {
      back();
      return true;
    });
    return () => {
      setBack(undefined);
      presses.remove();
    };
  }, [back, setBack]);
}
