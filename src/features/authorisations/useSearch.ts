import { useState } from 'react';
import { Keyboard } from 'react-native';
import { useLoaded } from '../../kit/Load';

/** A search that starts with a tap. `asked` is what was searched for, empty before the first one. */
export function useSearch<T>(find: (words: string) => Promise<readonly T[]>) {
  const [words, setWords] = useState('');
  const [asked, setAsked] = useState('');
  const [found, tryAgain] = useLoaded(async () => (asked ? find(asked) : []), asked, 'once');
  const search = () => {
    if (!words) return;
    Keyboard.dismiss();
    setAsked(words);
    // Asks also for the same words again.
    tryAgain();
  };
  return { words, setWords, asked, found, search, ways: { onRetry: tryAgain, onCancel: () => setAsked('') } };
}
