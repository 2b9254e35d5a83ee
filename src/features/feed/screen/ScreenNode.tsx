import { use, useEffect } from 'react';
import { LogUtils } from '../../../core/log/LogUtils';
import { Touchable } from '../../../kit/Touchable';
import { usePrefetchActions } from '../../../kit/usePrefetch';
import { grown, kinds } from './kinds';
import type { Control } from './readScreen';
import { ScreenContext } from './ScreenContext';

/** Renders a control and its children. */
export function ScreenNode({ control }: { control: Control }) {
  const surroundings = use(ScreenContext);
  const { kind, tap, children } = control;
  const { onTap } = surroundings;
  usePrefetchActions([tap]);
  const onPress = tap && onTap ? () => onTap(tap, control.title ?? control.text) : undefined;
  const isButton = onPress && kind !== 'button';

  // biome-ignore lint/suspicious/noArrayIndexKey: controls have no ids
  const within = children.map((child, index) => <ScreenNode key={index} control={child} />);
  const Kind = kinds.get(kind);
  const isUnknown = !Kind;
  // The back end may send controls that this version of the app doesn't know.
  useEffect(() => {
    if (isUnknown) void LogUtils.log('feed_control', kind);
  }, [isUnknown, kind]);
  const drawn = Kind ? (
    <Kind control={control} onPress={onPress}>
      {within}
    </Kind>
  ) : (
    within
  );
  if (!isButton) return drawn;
  return (
    <Touchable label={null} onPress={onPress} style={grown}>
      <ScreenContext value={{ ...surroundings, onTap: null }}>{drawn}</ScreenContext>
    </Touchable>
  );
}
