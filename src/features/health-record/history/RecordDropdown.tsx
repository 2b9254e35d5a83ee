import { createContext, type ReactNode, type RefObject, useContext, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatDate } from '../../../core/dates';
import { boldText, colour, xlargeText } from '../../../core/style';
import { Card } from '../../../kit/cards/Card';
import { useAnimatedNumber } from '../../../kit/health/useAnimatedNumber';
import { Text } from '../../../kit/Text';
import { Touchable } from '../../../kit/Touchable';
import { useIsLargeText } from '../../../kit/useIsLargeText';
import { useSize } from '../../../kit/useSize';
import { AppIcon } from '../AppIcon';
import type { AppIconName } from '../AppIcons';
import { NOT_KNOWN } from './notKnown';

/**
 * The height of the open details, 0 when closed. Kept outside the entry, because a long list unmounts entries off screen.
 */
export const DetailsHeight = createContext<RefObject<number> | null>(null);

interface Props {
  /** May be empty. */
  title: string;
  subtitle?: string | null;
  date?: string | null;
  icon?: AppIconName;
  children: ReactNode;
}

/** An entry of the record. A tap shows or hides its details. */
export function RecordDropdown({ title, subtitle, date = null, icon, children }: Props) {
  // With large text an icon would leave no room for a long word.
  const isLarge = useIsLargeText();
  const own = useRef(0);
  const kept = useContext(DetailsHeight) ?? own;
  const [isOpen, setOpen] = useState(() => kept.current > 0);
  // Closed details are unmounted, so that the keyboard cannot reach them.
  const [isDrawn, setDrawn] = useState(isOpen);
  const turn = () => {
    setOpen(!isOpen);
    setDrawn(true);
  };
  return (
    <Card style={styles.card}>
      <Touchable isRow label={null} aria-expanded={isOpen} onPress={turn} style={styles.head}>
        {icon && !isLarge && <AppIcon name={icon} color={colour('hint')} />}
        <View style={styles.words}>
          <Text style={[xlargeText, boldText, { color: colour('main') }]}>{title || NOT_KNOWN}</Text>
          {(subtitle || date) && (
            <Text style={{ color: colour('hint') }}>{[subtitle, formatDate(date)].filter(Boolean).join(', ')}</Text>
          )}
        </View>
        <AppIcon name={isOpen ? 'up' : 'down'} color={colour('main')} />
      </Touchable>
      {isDrawn && (
        <Unfolding isOpen={isOpen} kept={kept} onClosed={() => setDrawn(false)}>
          {children}
        </Unfolding>
      )}
    </Card>
  );
}

interface UnfoldingProps {
  isOpen: boolean;
  kept: RefObject<number>;
  onClosed: () => void;
  children: ReactNode;
}

function Unfolding({ isOpen, kept, onClosed, children }: UnfoldingProps) {
  const [before] = useState(kept.current);
  const [{ height }, sized] = useSize(before > 0 ? { width: 0, height: before } : undefined);
  const onEnd = () => !isOpen && onClosed();
  const shown = useAnimatedNumber(before, isOpen ? height : 0, { duration: 200, delay: 0, onEnd });
  useEffect(() => {
    kept.current = isOpen ? height : 0;
  }, [kept, isOpen, height]);
  return (
    <View style={[styles.window, { height: shown }]}>
      <View {...sized} style={[styles.details, { borderColor: colour('line') }]}>
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { padding: 0, gap: 0, overflow: 'hidden' },
  head: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 64, padding: 15 },
  words: { flex: 1 },
  window: { overflow: 'hidden' },
  // Absolute, so that the details keep their full height while the window around them opens.
  details: { position: 'absolute', top: 0, left: 0, right: 0, gap: 15, padding: 15, borderTopWidth: 1 },
});
