import { type ComponentProps, useEffect, useRef } from 'react';
import { type HostInstance, type KeyDownEvent, Platform, View } from 'react-native';
import { usePage } from '../../core/Nav';
import { AppBarWidget } from '../../kit/AppBarWidget';
import { Page } from '../../kit/Page';
import { fill } from '../../kit/theme/layout';

interface Props extends Pick<ComponentProps<typeof Page>, 'background' | 'scrolls' | 'flush' | 'centred' | 'children'> {
  title: string;
}

/** In a browser, focuses the page unless one of its controls has the focus already. */
function useFocusOnPage() {
  const frame = useRef<HostInstance>(null);
  useEffect(() => {
    const page = frame.current as unknown as HTMLElement | null;
    if (Platform.OS === 'web' && !page?.contains(document.activeElement)) page?.focus();
  }, []);
  return frame;
}

/** A page whose result is the member's choice. Escape closes it without a result, like "back". */
export function PickerPage({ title, ...page }: Props) {
  const { close } = usePage();
  const frame = useFocusOnPage();
  const leave = ({ nativeEvent: { key }, target }: KeyDownEvent) => {
    // A dialog above the page receives the key too, and closes itself.
    if (key === 'Escape' && frame.current?.contains(target as HostInstance)) close();
  };
  return (
    <View ref={frame} tabIndex={-1} onKeyDownCapture={leave} style={fill}>
      <Page appBar={<AppBarWidget title={title} />} {...page} />
    </View>
  );
}
