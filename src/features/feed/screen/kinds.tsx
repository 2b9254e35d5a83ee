import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { Children, type ComponentType, type ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useTextScale } from '../../../core/platform/textScale';
import { boldText, getColor, greyBottomBorder, hugeText, largeText, type Slot, xlargeText } from '../../../core/style';
import { PrimaryOutlineButton } from '../../../kit/buttons/PrimaryOutlineButton';
import { WhiteOutlineButton } from '../../../kit/buttons/WhiteOutlineButton';
import { WideButtonPrimarySolid } from '../../../kit/buttons/WideButtonPrimarySolid';
import { Card } from '../../../kit/cards/Card';
import { IconTile } from '../../../kit/icons/IconTile';
import { RowColumns } from '../../../kit/lists/RowColumns';
import { Text } from '../../../kit/Text';
import { Track } from '../../../kit/Track';
import { usePicture } from '../../../kit/usePicture';
import type { Control } from './readScreen';
import { SurroundingsContext, useSurroundings } from './Surroundings';

const KEY = 'DynamicWidgetsPage';

interface Props {
  control: Control;
  /** What a tap does, where the control can be tapped. */
  onPress?: () => void;
  /** The controls that stand in this one. */
  children: ReactNode;
}

/** The colour of words: ink or slate on white, white on a dark card. */
function useInk(isSoft = false): string {
  const { onDark } = useSurroundings();
  return getColor(KEY, onDark ? 'color5' : isSoft ? 'color8' : 'color7');
}

const ColumnNode = ({ children }: Props) => <View style={styles.column}>{children}</View>;

/** Side by side while there is room for their words. */
function RowNode({ children }: Props) {
  const scale = useTextScale();
  return (
    <View style={styles.row}>
      {Children.map(children, (child) => (
        <View style={[styles.cell, { flexBasis: 130 * scale }]}>{child}</View>
      ))}
    </View>
  );
}

function HeadingNode({ control }: Props) {
  const color = useInk();
  return (
    control.text && (
      <Text heading={2} style={[largeText, boldText, styles.heading, { color }]}>
        {control.text}
      </Text>
    )
  );
}

function TextNode({ control }: Props) {
  const color = useInk(control.tone === 'soft');
  return <Text style={[control.tone === 'strong' && boldText, { color }]}>{control.text}</Text>;
}

/** The words of a card or an entry, between its icon and its value. */
function Words({ control: { icon, title, text, value }, onPress }: Omit<Props, 'children'>) {
  const { onDark } = useSurroundings();
  const [ink, soft] = [useInk(), useInk(true)];
  return (
    <RowColumns
      start={icon && <IconTile icon={Number(icon)} onDark={onDark} />}
      lines={
        <>
          {title && <Text style={[xlargeText, boldText, { color: ink }]}>{title}</Text>}
          {text && <Text style={{ color: soft }}>{text}</Text>}
        </>
      }
      end={value && <Text style={[largeText, boldText, styles.figure, { color: ink }]}>{value}</Text>}
      mark={onPress && <ChevronRight color={soft} size={20} />}
    />
  );
}

/** Side by side they are equally high. */
export const grown = { flexGrow: 1 };

/** What lies behind a card, by its tone. */
const grounds = new Map<string | null, Slot>([
  ['accent', 'accent2'],
  ['dark', 'color7'],
]);

function CardNode({ control, onPress, children }: Props) {
  const surroundings = useSurroundings();
  const ground = grounds.get(control.tone);
  return (
    <SurroundingsContext value={{ ...surroundings, onDark: ground !== undefined }}>
      <Card background={ground && getColor(KEY, ground)} style={grown}>
        {(control.title || control.text || control.icon) && <Words control={control} onPress={onPress} />}
        {children}
      </Card>
    </SurroundingsContext>
  );
}

const EntryNode = ({ control, onPress, children }: Props) => (
  <View style={[styles.entry, greyBottomBorder()]}>
    <Words control={control} onPress={onPress} />
    {children}
  </View>
);

function FigureNode({ control }: Props) {
  const { onDark } = useSurroundings();
  const [ink, soft] = [useInk(), useInk(true)];
  const isHuge = onDark || control.tone === 'strong';
  return (
    <View>
      {control.label && <Text style={{ color: soft }}>{control.label}</Text>}
      {/* What is large by itself grows less, so that no number breaks. */}
      <Text
        maxFontSizeMultiplier={isHuge ? 1.3 : undefined}
        style={[isHuge ? hugeText : largeText, boldText, styles.figure, { color: ink }]}
      >
        {control.value}
      </Text>
      {control.text && <Text style={{ color: soft }}>{control.text}</Text>}
    </View>
  );
}

/** Shown whole, whatever its shape: it may hold words. Its value is its width by its height. */
function ImageNode({ control }: Props) {
  const [uri, onError] = usePicture(control.url);
  if (!uri) return null;
  return (
    <Image
      source={{ uri }}
      onError={onError}
      alt={control.label ?? ''}
      aria-hidden={!control.label}
      resizeMode="contain"
      style={[styles.image, { aspectRatio: Number(control.value) || 16 / 9 }]}
    />
  );
}

function TrackNode({ control }: Props) {
  const { onDark, onTap } = useSurroundings();
  const stops = control.children.flatMap(({ text }) => text ?? []);
  return <Track stops={stops} reached={Number(control.value) || 0} onDark={onDark} isInButton={onTap === null} />;
}

/** A button that does nothing is none. */
function ButtonNode({ control: { text, look }, onPress }: Props) {
  const { onDark } = useSurroundings();
  if (!onPress || !text) return null;
  const Button = onDark ? WhiteOutlineButton : look === 'outline' ? PrimaryOutlineButton : WideButtonPrimarySolid;
  return (
    <View style={styles.button}>
      <Button label={text} onPress={onPress} />
    </View>
  );
}

const LineNode = () => <View style={greyBottomBorder()} />;

/** What each kind of control draws. */
export const kinds: ReadonlyMap<string, ComponentType<Props>> = new Map<string, ComponentType<Props>>([
  // Its title stands on the app bar.
  ['page', ColumnNode],
  ['column', ColumnNode],
  ['row', RowNode],
  ['heading', HeadingNode],
  ['text', TextNode],
  ['card', CardNode],
  ['entry', EntryNode],
  ['figure', FigureNode],
  ['image', ImageNode],
  ['button', ButtonNode],
  ['line', LineNode],
  ['track', TrackNode],
]);

const styles = StyleSheet.create({
  column: { gap: 10 },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  cell: { flexGrow: 1 },
  heading: { paddingVertical: 10 },
  // Rows have a line between them, and need no gap.
  entry: { justifyContent: 'center', minHeight: 64, marginTop: -10, paddingVertical: 12, gap: 10 },
  button: { paddingTop: 10 },
  figure: { fontVariant: ['tabular-nums'] },
  image: { width: '100%', borderRadius: 14 },
});
