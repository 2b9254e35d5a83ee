import { useCallback, useRef } from 'react';
import { type HostInstance, Keyboard, Platform, TextInput } from 'react-native';
import { useReveal } from '../kit/Page';
import { announce } from '../kit/useAnnouncement';

/** Where a field stands on the page: its whole frame, its control, and the way to take the member there. */
export function usePlace<Control extends HostInstance = HostInstance>() {
  const reveal = useReveal();
  const frame = useRef<HostInstance>(null);
  const control = useRef<Control>(null);
  const goThere = useCallback(
    (mistake: string | null) => {
      control.current?.focus();
      // Where nothing is typed, a phone's keyboard would stay with the field before.
      if (Platform.OS !== 'web' && TextInput.State.currentlyFocusedInput() !== control.current) Keyboard.dismiss();
      reveal(frame.current);
      // Elsewhere the message is read out as it appears.
      if (mistake && Platform.OS === 'ios') announce(mistake);
    },
    [reveal],
  );
  return { frame, control, goThere };
}
