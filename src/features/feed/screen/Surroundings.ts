import { createContext, useContext } from 'react';

/** What a control must know of the place where it stands. */
interface Surroundings {
  /** On a dark card, words are white. */
  onDark: boolean;
  /** Carries out an event of a control that says these words; null within a button, which holds no other buttons. */
  onTap: ((event: string, words: string | null) => void) | null;
}

export const SurroundingsContext = createContext<Surroundings>({ onDark: false, onTap: null });

export const useSurroundings = (): Surroundings => useContext(SurroundingsContext);
