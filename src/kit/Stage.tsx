import { createContext, type ReactNode, useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { Platform, StyleSheet, View, type ViewStyle } from 'react-native';
import { Beneath } from './loading/Beneath';
import { returnFocus } from './returnFocus';
import { fill } from './theme/layout';
import { SilenceContext } from './useIsSlow';

/** Whether the view around is the one in sight. */
export const ShownContext = createContext(true);

interface Props {
  /** By key. Each stays as it is while another one is shown. */
  views: readonly { key: string; content: ReactNode }[];
  chosen: string;
  /** Told before a new one is painted. */
  onChange?: () => void;
}

/** Shows one of several views. The old one stays in sight until the chosen one has something to show, or says that it waits. */
export function Stage({ views, chosen, onChange }: Props) {
  const [ready, setReady] = useState<readonly string[]>([]);
  const [shown, setShown] = useState(chosen);
  const isHeld = shown !== chosen && !ready.includes(chosen) && views.some(({ key }) => key === shown);
  if (shown !== chosen && !isHeld) setShown(chosen);
  const addReady = useCallback((key: string) => setReady((all) => (all.includes(key) ? all : [...all, key])), []);

  // biome-ignore lint/correctness/useExhaustiveDependencies: of another view in sight
  useLayoutEffect(() => onChange?.(), [shown]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: of another view in sight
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

/** Tells once nothing in it waits without saying so. */
function Entrance({ name, onReady, children }: EntranceProps) {
  const silences = useRef(0);
  const look = useCallback(() => {
    if (silences.current === 0) onReady(name);
  }, [name, onReady]);
  const keepSilent = useCallback(() => {
    silences.current += 1;
    return () => {
      silences.current -= 1;
      // Another wait may begin in the same moment: for its code first, then for its data.
      queueMicrotask(look);
    };
  }, [look]);
  useLayoutEffect(look, [look]);
  return <SilenceContext value={keepSilent}>{children}</SilenceContext>;
}

const styles = StyleSheet.create({
  // It is laid out, and takes the taps of whoever taps on: they were not meant for what cannot be seen.
  coming: { opacity: 0, pointerEvents: 'box-only' },
  // To a browser, what it does not lay out has no height: a long list would lose its rows, and its place.
  hidden: Platform.OS === 'web' ? ({ visibility: 'hidden' } as ViewStyle) : { display: 'none' },
});
