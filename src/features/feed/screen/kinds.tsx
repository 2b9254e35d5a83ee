import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { Children, type ComponentType, type ReactNode, use, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { parseNumber } from '../../../core/numbers';
import { useTextScale } from '../../../core/platform/textScale';
import {
  boldText,
  getColor,
  greyBottomBorder,
  hugeText,
  largeText,
  type Swatch,
  xlargeText,
} from '../../../core/style';
import { PrimaryOutlineButton } from '../../../kit/buttons/PrimaryOutlineButton';
import { WhiteOutlineButton } from '../../../kit/buttons/WhiteOutlineButton';
import { WideButtonPrimarySolid } from '../../../kit/buttons/WideButtonPrimarySolid';
import { Card } from '../../../kit/cards/Card';
import { HorizontalBar } from '../../../kit/health/HorizontalBar';
import { IconTile } from '../../../kit/icons/IconTile';
import { RowColumns } from '../../../kit/lists/RowColumns';
import { ProgressSteps } from '../../../kit/ProgressSteps';
import { Text } from '../../../kit/Text';
import { usePicture } from '../../../kit/usePicture';
import { MembershipCard } from '../../member/views';
import type { Control } from './readScreen';
import { ScreenContext } from './ScreenContext';

const KEY = 'DynamicWidgetsPage';

interface Props {
  control: Control;
  onPress?: () => void;
  children: ReactNode;
}

/** The text colour. */
function useInk(isSoft = false): string {
  const { onDark } = use(ScreenContext);
  return getColor(KEY, onDark ? 'color5' : isSoft ? 'color8' : 'color7');
}

const ColumnNode = ({ children }: Props) => <View style={styles.column}>{children}</View>;

/** The width of a digit in a figure, and the padding of a card around it. */
const [DIGIT, PADDING] = [12, 30];

/** The room for the longest figure on one line: half of an amount reads as another amount. */
const widthOf = ({ value, children }: Control): number =>
  Math.max(130, (value ?? '').length * DIGIT + PADDING, ...children.map(widthOf));

/** Side by side, or wrapped when the text needs more room. */
function RowNode({ control, children }: Props) {
  const flexBasis = widthOf(control) * useTextScale();
  return (
    <View style={styles.row}>
      {Children.map(children, (child) => (
        <View style={[styles.cell, { flexBasis }]}>{child}</View>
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

/** Icon, texts and value of a card or an entry. */
function Words({ control: { icon, title, text, value }, onPress }: Omit<Props, 'children'>) {
  const { onDark } = use(ScreenContext);
  const [ink, soft] = [useInk(), useInk(true)];
  return (
    <RowColumns
      start={icon && <IconTile icon={Number(icon)} onDark={onDark} />}
      lines={title && <Text style={[xlargeText, boldText, { color: ink }]}>{title}</Text>}
      end={value && <Text style={[largeText, boldText, styles.figure, { color: ink }]}>{value}</Text>}
      after={text && <Text style={{ color: soft }}>{text}</Text>}
      mark={onPress && <ChevronRight color={soft} size={20} />}
    />
  );
}

/** Makes cards in a row equally high. */
export const grown = { flexGrow: 1 };

/** Background colours of cards by tone. */
const grounds = new Map<string | null, Swatch>([
  ['accent', 'accent2'],
  ['dark', 'color7'],
]);

function CardNode({ control, onPress, children }: Props) {
  const surroundings = use(ScreenContext);
  const ground = grounds.get(control.tone);
  return (
    <ScreenContext value={{ ...surroundings, onDark: ground !== undefined }}>
      <Card background={ground && getColor(KEY, ground)} style={grown}>
        {(control.title || control.text || control.icon) && <Words control={control} onPress={onPress} />}
        {children}
      </Card>
    </ScreenContext>
  );
}

const EntryNode = ({ control, onPress, children }: Props) => (
  <View style={[styles.entry, greyBottomBorder()]}>
    <Words control={control} onPress={onPress} />
    {children}
  </View>
);

function FigureNode({ control }: Props) {
  const { onDark } = use(ScreenContext);
  const [ink, soft] = [useInk(), useInk(true)];
  const isHuge = onDark || control.tone === 'strong';
  return (
    <View>
      {control.label && <Text style={{ color: soft }}>{control.label}</Text>}
      {/* Large numbers grow less, so that they stay on one line. */}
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

/** Never cropped, because it may contain text. `value` is its aspect ratio. */
function ImageNode({ control }: Props) {
  const [uri, onError] = usePicture(control.url);
  const [isThere, setThere] = useState(false);
  if (!uri) return null;
  return (
    <Image
      source={{ uri }}
      onLoad={() => setThere(true)}
      onError={onError}
      alt={control.label ?? ''}
      // A browser gets its name from this one.
      aria-label={control.label ?? ''}
      aria-hidden={!control.label}
      resizeMode="contain"
      style={[styles.image, { aspectRatio: Number(control.value) || 16 / 9 }, !isThere && styles.waiting]}
    />
  );
}

/** What is left of a whole, such as a benefit. `label` is the whole, `text` the unit. */
function BarNode({ control: { value, label, text } }: Props) {
  const [left, whole] = [parseNumber(value ?? ''), parseNumber(label ?? '')];
  if (left === null || !whole) return null;
  return <HorizontalBar fraction={left / whole} max={whole} unit={text ?? undefined} color={getColor(KEY, 'color1')} />;
}

function TrackNode({ control }: Props) {
  const { onDark, onTap } = use(ScreenContext);
  const stops = control.children.flatMap(({ text }) => text ?? []);
  return (
    <ProgressSteps stops={stops} reached={Number(control.value) || 0} onDark={onDark} isInButton={onTap === null} />
  );
}

/** Left out when it has no tap event. */
function ButtonNode({ control: { text, look }, onPress }: Props) {
  const { onDark } = use(ScreenContext);
  if (!onPress || !text) return null;
  const Button = onDark ? WhiteOutlineButton : look === 'outline' ? PrimaryOutlineButton : WideButtonPrimarySolid;
  return (
    <View style={styles.button}>
      <Button label={text} onPress={onPress} />
    </View>
  );
}

const LineNode = () => <View style={greyBottomBorder()} />;

export const kinds: ReadonlyMap<string, ComponentType<Props>> = new Map<string, ComponentType<Props>>([
  // Its title is in the app bar.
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
  ['bar', BarNode],
  ['membership', MembershipCard],
]);

const styles = StyleSheet.create({
  column: { gap: 10 },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  cell: { flexGrow: 1, maxWidth: '100%' },
  heading: { paddingVertical: 10 },
  entry: { justifyContent: 'center', minHeight: 64, paddingVertical: 12, gap: 10 },
  button: { paddingTop: 10 },
  figure: { fontVariant: ['tabular-nums'] },
  image: { width: '100%', borderRadius: 14 },
  waiting: { backgroundColor: '#E4E8F0' },
});
