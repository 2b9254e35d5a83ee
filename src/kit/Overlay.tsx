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
import { addBackHandler, navigation, pageInView } from '../core/Nav';
import { colour } from '../core/style';
import { noteTouch, TapGuard, takesTap } from './TapGuard';
import { faded } from './theme/colour';
import { fill } from './theme/layout';
import { preventInterruption } from './untilUserIdle';
import { useReducedMotion } from './useReducedMotion';
import { useRestoreFocus } from './useRestoreFocus';

interface Props {
  /** For screen readers. */
  label: string;
  /** Called for Escape, "back" and a tap beside the box. */
  onDismiss: () => void;
  /** Positions the box. */
  style: ViewStyle;
  /** The opacity of the shade, for a box with its own animation. Without it everything fades in together. */
  shade?: Animated.AnimatedInterpolation<number>;
  children: ReactNode;
}

/**
 * "Back" closes the box, not its page. If the page closes anyway, the box closes with it and doesn't stay over the next
 * one.
 * Returns a function that dismisses the box.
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
    letGo.current = addBackHandler(() => dismissLater());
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

/** If a modal opens while the last one fades out, an iPhone doesn't show it and may then ignore every touch. */
const canFade = Platform.OS !== 'ios';

/** A modal that shades the page under a dialog or a sheet. */
export function Overlay({ label, onDismiss, style, shade, children }: Props) {
  const isCalm = useReducedMotion();
  useRestoreFocus();
  useEffect(preventInterruption, []);
  const dismiss = useDismissal(onDismiss);
  // In a browser the modal itself reacts to Escape only after it has faded in.
  const dismissByKey = ({ nativeEvent: { key } }: KeyDownEvent) => {
    if (key === 'Escape') dismiss();
  };
  return (
    <Modal
      transparent
      statusBarTranslucent
      // Otherwise an iPhone in landscape turns the modal to portrait.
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
        {/* Not a button, because it would take the focus when the box opens. */}
        <Animated.View
          aria-hidden
          style={[StyleSheet.absoluteFill, { backgroundColor: faded(colour('ink'), 0.5), opacity: shade }]}
          onStartShouldSetResponder={takesTap}
          onResponderRelease={dismiss}
        />
        {children}
        <TapGuard />
      </KeyboardAvoidingView>
    </Modal>
  );
}
