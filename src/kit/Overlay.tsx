import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  Animated,
  KeyboardAvoidingView,
  type KeyDownEvent,
  Modal,
  Platform,
  StyleSheet,
  type ViewStyle,
} from 'react-native';
import { navigation, noteBack, pageInView } from '../core/Nav';
import { colour } from '../core/style';
import { noteTouch, TapRest, takesTap } from './TapRest';
import { faded } from './theme/colour';
import { fill } from './theme/layout';
import { keepInSight } from './untilAtRest';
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

/**
 * "Back" closes the box, not its page, until the box is on its way out. Where the page goes all the same, the box must not
 * stay over the next one. Answers how it is dismissed.
 */
function useDismissal(onDismiss: () => void): () => void {
  const [page] = useState(pageInView);
  const letGo = useRef(() => {});
  const dismiss = () => {
    letGo.current();
    onDismiss();
  };
  const dismissLater = useEffectEvent(dismiss);
  useEffect(() => {
    letGo.current = noteBack(() => dismissLater());
    return letGo.current;
  }, []);
  useEffect(
    () =>
      navigation.addListener('state', () => {
        if (pageInView() !== page) dismissLater();
      }),
    [page],
  );
  return dismiss;
}

/** An iPhone does not show a box that opens while the last one fades out, and may then take no touch at all. */
const canFade = Platform.OS !== 'ios';

/** Shades the page under a dialog or a sheet. */
export function Overlay({ label, onDismiss, style, shade, children }: Props) {
  const isCalm = useReducedMotion();
  useFocusReturn();
  useEffect(keepInSight, []);
  const dismiss = useDismissal(onDismiss);
  // A browser's own answer to Escape comes only after the box has faded in.
  const dismissByKey = ({ nativeEvent: { key } }: KeyDownEvent) => {
    if (key === 'Escape') dismiss();
  };
  return (
    <Modal
      transparent
      statusBarTranslucent
      // Else an iPhone that is held sideways turns the box upright.
      supportedOrientations={['portrait', 'landscape']}
      animationType={canFade && !isCalm && !shade ? 'fade' : 'none'}
      onRequestClose={dismiss}
      aria-label={label}
    >
      <KeyboardAvoidingView
        behavior="padding"
        onKeyDownCapture={dismissByKey}
        onAccessibilityEscape={dismiss}
        onStartShouldSetResponderCapture={noteTouch}
        style={[fill, style]}
      >
        {/* No control, else the box would open with the focus there. */}
        <Animated.View
          aria-hidden
          style={[StyleSheet.absoluteFill, { backgroundColor: faded(colour('ink'), 0.5), opacity: shade }]}
          onStartShouldSetResponder={takesTap}
          onResponderRelease={dismiss}
        />
        {children}
        <TapRest />
      </KeyboardAvoidingView>
    </Modal>
  );
}
