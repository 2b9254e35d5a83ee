import { type ReactNode, useEffect, useState } from 'react';
import {
  Animated,
  KeyboardAvoidingView,
  type KeyDownEvent,
  Modal,
  Platform,
  StyleSheet,
  type ViewStyle,
} from 'react-native';
import { navigation, pageInView } from '../core/Nav';
import { getColor } from '../core/style';
import { noteTouch, TapRest } from './TapRest';
import { faded } from './theme/colour';
import { fill } from './theme/layout';
import { noteDialog } from './untilAtRest';
import { useFocusReturn } from './useFocusReturn';
import { useReducedMotion } from './useReducedMotion';

interface Props {
  /** What a screen reader calls the box over the page. */
  label: string;
  /** Escape, the way back and a tap beside the box call it. */
  onDismiss: () => void;
  /** Where the box stands. */
  style: ViewStyle;
  /** How dark it is beneath a box that moves by itself. Without it all fades in together. */
  shade?: Animated.AnimatedInterpolation<number>;
  children: ReactNode;
}

/** A browser's "back" leaves the page alone; the box must not stay over the next one. */
function useDismissalWithPage(onDismiss: () => void): void {
  const [page] = useState(pageInView);
  useEffect(() =>
    navigation.addListener('state', () => {
      if (pageInView() !== page) onDismiss();
    }),
  );
}

/** An iPhone does not show a box that opens while the last one fades out, and may then take no touch at all. */
const canFade = Platform.OS !== 'ios';

/** Shades the page under a dialog or a sheet. */
export function Overlay({ label, onDismiss, style, shade, children }: Props) {
  const isCalm = useReducedMotion();
  useFocusReturn();
  useEffect(noteDialog, []);
  useDismissalWithPage(onDismiss);
  // A browser's own answer to Escape comes only after the box has faded in.
  const dismissByKey = ({ nativeEvent: { key } }: KeyDownEvent) => {
    if (key === 'Escape') onDismiss();
  };
  return (
    <Modal
      transparent
      statusBarTranslucent
      // Else an iPhone that is held sideways turns the box upright.
      supportedOrientations={['portrait', 'landscape']}
      animationType={canFade && !isCalm && !shade ? 'fade' : 'none'}
      onRequestClose={onDismiss}
      aria-label={label}
    >
      <KeyboardAvoidingView
        behavior="padding"
        onKeyDownCapture={dismissByKey}
        onAccessibilityEscape={onDismiss}
        onStartShouldSetResponderCapture={noteTouch}
        style={[fill, style]}
      >
        {/* No control, else the box would open with the focus there. */}
        <Animated.View
          aria-hidden
          style={[StyleSheet.absoluteFill, { backgroundColor: faded(getColor('App', 'color7'), 0.5), opacity: shade }]}
          onStartShouldSetResponder={() => true}
          onResponderRelease={onDismiss}
        />
        {children}
        <TapRest />
      </KeyboardAvoidingView>
    </Modal>
  );
}
