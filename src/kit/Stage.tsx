import { createContext, type ReactNode, useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { Platform, StyleSheet, View, type ViewStyle } from 'react-native';
import { Beneath } from './loading/Beneath';
import { returnFocus } from './returnFocus';
import { fill } from './theme/layout';
import { SilenceContext } from './useIsSlow';

/** Whether the surrounding view is the visible one. */
export const ShownContext = createContext(true);

interface Props {
  /** Each keeps its state while another one is shown. */
  views: readonly { key: string; content: ReactNode }[];
  chosen: string;
  /** Called before a new view is painted. */
  onChange?: () => void;
}

/** Shows one of several views. The old one stays visible until the new one has content or shows a skeleton. */
export function Stage({ views, chosen, onChange }: Props) {
  const [ready, setReady] = useState<readonly string[]>([]);
  const [shown, setShown] = useState(chosen);
  const isHeld = shown !== chosen && !ready.includes(chosen) && views.some(({ key }) => key === shown);
  if (shown !== chosen && !isHeld) setShown(chosen);
  const addReady = useCallback((key: string) => setReady((all) => (all.includes(key) ? all : [...all, key])), []);

  // biome-ignore lint/correctness/useExhaustiveDependencies: runs for each new view
  useLayoutEffect(() => onChange?.(), [shown]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs for each new view
  useEffect(() => returnFocus(null), [shown]);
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
            <Beneath isCovered={isHeld && key === shown}>
              <Entrance name={key} onReady={addReady}>
                <ShownContext value={key === shown}>{content}</ShownContext>
              </Entrance>
            </Beneath>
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
  const silences = useRef(0);
  const look = useCallback(() => {
    if (silences.current === 0) onReady(name);
  }, [name, onReady]);
  const keepSilent = useCallback(() => {
    silences.current += 1;
    return () => {
      silences.current -= 1;
      // Another load may start in the same tick: the page's code first, then its data.
      queueMicrotask(look);
    };
  }, [look]);
  useLayoutEffect(look, [look]);
  return <SilenceContext value={keepSilent}>{children}</SilenceContext>;
}

const styles = StyleSheet.create({
  // Invisible, but laid out. It swallows taps, as they were meant for the old view.
  coming: { opacity: 0, pointerEvents: 'box-only' },
  // In a browser `display: none` has no height: a long list would lose its rows and its scroll position.
  hidden: Platform.OS === 'web' ? ({ visibility: 'hidden' } as ViewStyle) : { display: 'none' },
});
