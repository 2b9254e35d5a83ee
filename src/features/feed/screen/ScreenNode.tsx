import { Touchable } from '../../../kit/Touchable';
import { useFetchAhead } from '../../../kit/useFetchAhead';
import { kinds } from './kinds';
import type { Control } from './readScreen';
import { SurroundingsContext, useSurroundings } from './Surroundings';

/** Draws a described control with all that stands in it. */
export function ScreenNode({ control }: { control: Control }) {
  const surroundings = useSurroundings();
  const { tap, children } = control;
  const { onTap } = surroundings;
  useFetchAhead(tap);
  const onPress = tap && onTap ? () => onTap(tap) : undefined;
  const isButton = onPress && control.kind !== 'button';

  // biome-ignore lint/suspicious/noArrayIndexKey: a control has no other name than its place
  const within = children.map((child, index) => <ScreenNode key={index} control={child} />);
  const Kind = kinds.get(control.kind);
  const drawn = Kind ? (
    <Kind control={control} onPress={onPress}>
      {within}
    </Kind>
  ) : (
    within
  );
  if (!isButton) return drawn;
  return (
    <Touchable label={null} onPress={onPress}>
      <SurroundingsContext value={{ ...surroundings, onTap: null }}>{drawn}</SurroundingsContext>
    </Touchable>
  );
}
