import { StyleSheet, type TextStyle, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { boldText, getColor, smallText, textStyleColor, xlargeText } from '../../core/style';
import { unwrapLines } from '../../kit/prompts/unwrapLines';
import { Text } from '../../kit/Text';
import { faded } from '../../kit/theme/colour';
import { useIsLargeText } from '../../kit/useIsLargeText';

interface Props {
  /** 0 hides the ring. */
  step: number;
  /** Left out while later answers decide how many steps follow. The ring then shows no progress. */
  totalSteps?: number;
  title: string | null;
  titleStyle?: TextStyle;
  subtitle?: string | null;
  progressColor?: string;
  ringColor?: string;
}

const KEY = 'StepTitleWidget';

/** The head of a page of blocks: the number of the step, and the question. */
export function StepTitleWidget({ step, totalSteps, title, titleStyle, subtitle, ...colours }: Props) {
  const isLarge = useIsLargeText();
  return (
    <View style={styles.row}>
      {step > 0 && <StepRing step={step} share={totalSteps ? step / totalSteps : 0} {...colours} />}
      <View style={[styles.texts, (isLarge || step === 0) && styles.below]}>
        <Text heading={2} style={[xlargeText, boldText, titleStyle]}>
          {title && unwrapLines(title)}
        </Text>
        {subtitle && <Text style={textStyleColor(KEY, 'color8')}>{subtitle}</Text>}
      </View>
    </View>
  );
}

const SIZE = 74;
const LINE = 5;
const RADIUS = (SIZE - LINE) / 2;
const ROUND = 2 * Math.PI * RADIUS;

interface RingProps extends Pick<Props, 'step' | 'progressColor' | 'ringColor'> {
  /** The progress, from 0 to 1. */
  share: number;
}

function StepRing({ step, share, ...colours }: RingProps) {
  const { progressColor = getColor(KEY, 'color1'), ringColor = faded(getColor(KEY, 'color8'), 0.2) } = colours;
  const line = { cx: SIZE / 2, cy: SIZE / 2, r: RADIUS, strokeWidth: LINE, fill: 'none' };
  const number = String(Math.trunc(step));
  return (
    <View accessible role="img" aria-label={`Step ${number}`} style={styles.ring}>
      <Svg width={SIZE} height={SIZE} style={styles.lines} aria-hidden>
        <Circle {...line} stroke={ringColor} />
        <Circle {...line} stroke={progressColor} strokeDasharray={[share * ROUND, ROUND]} />
      </Svg>
      <Text aria-hidden maxFontSizeMultiplier={1.3} style={[smallText, textStyleColor(KEY, 'color8')]}>
        Step
      </Text>
      <Text aria-hidden maxFontSizeMultiplier={1.3} style={[styles.number, textStyleColor(KEY, 'color7')]}>
        {number}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start', gap: 15, marginBottom: 20 },
  // As high as the ring, so that a short title is centred beside it.
  texts: { flexGrow: 1, flexShrink: 1, flexBasis: 150, minHeight: SIZE, justifyContent: 'center', gap: 5 },
  // Without a ring, or below it when letters are large, the texts have the full width.
  below: { flexBasis: '100%', minHeight: 0 },
  ring: { width: SIZE, height: SIZE, alignItems: 'center', justifyContent: 'center' },
  // Starts the progress at the top.
  lines: { position: 'absolute', transform: [{ rotate: '-90deg' }] },
  number: { fontSize: 18, fontWeight: 700, lineHeight: 22 },
});
