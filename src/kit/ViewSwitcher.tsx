import { createContext, type ReactNode, useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { Platform, StyleSheet, View, type ViewStyle } from 'react-native';
import { Inert } from './loading/Inert';
import { restoreFocus } from './restoreFocus';
import { fill } from './theme/layout';
import { PendingContext } from './useDelayedSpinner';

/** Whether the surrounding view is the visible one. */
export const IsVisibleContext = createContext(true);

interface Props {
  /** Each keeps its state while another one is shown. */
  views: readonly { key: string; content: ReactNode }[];
  chosen: string;
  /** Called before a new view is painted. */
  onChange?: () => void;
}

/** Shows one of several views. The old one stays visible until the new one has content or shows a skeleton. */
export function ViewSwitcher({ views, chosen, onChange }: Props) {
  const [ready, setReady] = useState<readonly string[]>([]);
  const [shown, setShown] = useState(chosen);
  const isHeld = shown !== chosen && !ready.includes(chosen) && views.some(({ key }) => key === shown);
  if (shown !== chosen && !isHeld) setShown(chosen);
  const addReady = useCallback((key: string) => setReady((all) => (all.includes(key) ? all : [...all, key])), []);

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs for each new view
  useLayoutEffect(() => onChange?.(), [shown]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs for each new view
  useEffect(() => restoreFocus(null), [shown]);
  return (
    <View style={fill}>
      {views.map(({ key, content }) => {
        const isComing = isHeld && key === chosen;
        const isHidden = key !== shown && !isComing;
        return (
          <View
            key={key}
            aria-hidden={key !== shown}
            style={[StyleSheet.absoluteFill, isComing && styles.coming, isHidden && styles.hidden]}
          >
            <Inert isCovered={isHeld && key === shown}>
              <Entrance name={key} onReady={addReady}>
                <IsVisibleContext value={key === shown}>{content}</IsVisibleContext>
              </Entrance>
            </Inert>
          </View>
        );
      })}
    </View>
  );
}

interface EntranceProps {
  name: string;
  onReady: (name: string) => void;
  children: ReactNode;
}

/** Calls `onReady` once everything in it has loaded or shows a skeleton. */
function Entrance({ name, onReady, children }: EntranceProps) {
  const pending = useRef(0);
  const look = useCallback(() => {
    if (pending.current === 0) onReady(name);
  }, [name, onReady]);
  const notePending = useCallback(() => {
    pending.current += 1;
    return () => {
      pending.current -= 1;
      // Another load may start in the same tick: the page's code first, then its data.
      queueMicrotask(look);
    };
  }, [look]);
  useLayoutEffect(look, [look]);
  return <PendingContext value={notePending}>{children}</PendingContext>;
}

const styles = StyleSheet.create({
  // Invisible, but laid out. It swallows taps, as they were meant for the old view.
  coming: { opacity: 0, pointerEvents: 'box-only' },
  // In a browser `display: none` has no height: a long list would lose its rows and its scroll position.
  hidden: Platform.OS === 'web' ? ({ visibility: 'hidden' } as ViewStyle) : { display: 'none' },
});
