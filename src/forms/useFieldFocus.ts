import { useCallback, useRef } from 'react';
import { type HostInstance, Keyboard, Platform, TextInput } from 'react-native';
import { useScrollIntoView } from '../kit/Page';
import { announce } from '../kit/useAnnouncement';

/** The refs of a field and its control, and a function that takes the member there. */
export function useFieldFocus<Control extends HostInstance = HostInstance>() {
  const reveal = useScrollIntoView();
  const frame = useRef<HostInstance>(null);
  const control = useRef<Control>(null);
  const focusField = useCallback(
    (mistake: string | null) => {
      control.current?.focus();
      // If the control isn't a text input, a phone would keep the previous field's keyboard open.
      if (Platform.OS !== 'web' && TextInput.State.currentlyFocusedInput() !== control.current) Keyboard.dismiss();
      reveal(frame.current);
      // Other platforms read the message out when it appears.
      if (mistake && Platform.OS === 'ios') announce(mistake);
    },
    [reveal],
  );
  return { frame, control, focusField };
}
