import type { ReactNode } from 'react';
import { Animated, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { boldText, colour, largeText } from '../core/style';
import { getString } from '../core/Variables';
import { Overlay } from './Overlay';
import { ignoreStrayTaps } from './TapGuard';
import { Text } from './Text';
import { listColumn } from './theme/layout';
import { useSize } from './useSize';
import { useSlide } from './useSlide';

interface Props {
  title: string;
  /** For screen readers, if the title is empty. */
  label?: string;
  /** Shown above the title. Both are then centred. */
  icon?: ReactNode;
  onClose: () => void;
  children: ReactNode;
}

/** A sheet that slides up over the page. A drag, a tap beside it and "back" close it. */
export function Sheet({ title, label = title, icon, onClose, children }: Props) {
  const insets = useSafeAreaInsets();
  const [{ height }, sized] = useSize();
  const { leave, handle, shade, style } = useSlide(height, onClose);
  return (
    <Overlay label={label} onDismiss={leave} shade={shade} style={styles.fromFoot}>
      <Animated.View {...sized} style={[listColumn, styles.sheet, { backgroundColor: colour('page') }, style]}>
        <View {...handle}>
          <View style={[styles.grabBar, { backgroundColor: colour('line') }]} />
          {icon && <View style={styles.icon}>{icon}</View>}
          {title !== '' && (
            <Text heading={2} style={[largeText, boldText, styles.title, Boolean(icon) && styles.centred]}>
              {title}
            </Text>
          )}
        </View>
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={{ paddingBottom: insets.bottom + 10 }}>
          {children}
        </ScrollView>
      </Animated.View>
      <Pressable
        role="button"
        aria-label={getString().cancel}
        onPress={ignoreStrayTaps(leave)}
        style={styles.outside}
      />
    </Overlay>
  );
}

const styles = StyleSheet.create({
  // Reversed, so that the Tab key reaches the content first and the area that closes the sheet last.
  fromFoot: { flexDirection: 'column-reverse' },
  outside: { flex: 1 },
  sheet: {
    maxHeight: '90%',
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    boxShadow: '0 8px 30px #0C1E4A33',
  },
  grabBar: { width: 40, height: 5, borderRadius: 3, marginTop: 10, alignSelf: 'center' },
  icon: { alignItems: 'center', marginTop: 20, marginBottom: 5 },
  title: { marginHorizontal: 20, marginVertical: 15 },
  centred: { textAlign: 'center' },
});
