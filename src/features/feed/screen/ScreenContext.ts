import { createContext } from 'react';

/** Passed down to the controls of a screen. */
interface Surroundings {
  /** Inside a dark card, where text is white. */
  onDark: boolean;
  /** Runs a tap event. `words` is the control's text. Null inside a button, because buttons can't be nested. */
  onTap: ((event: string, words: string | null) => void) | null;
}

export const ScreenContext = createContext<Surroundings>({ onDark: false, onTap: null });
