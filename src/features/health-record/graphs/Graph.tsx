import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Line } from 'react-native-svg';
import { formatValue, type HealthValue } from '../../../core/HealthValue';
import { useTextScale } from '../../../core/platform/textScale';
import { colour, italicText, smallText } from '../../../core/style';
import { Text } from '../../../kit/Text';
import { faded } from '../../../kit/theme/colour';
import { useSize } from '../../../kit/useSize';
import { type Axis, linesOf, shortNumber } from './axis';
import { axisLabels } from './axisLabels';
import { Bubble } from './Bubble';
import { useSelectedPoint } from './useSelectedPoint';

export interface GraphProps {
  /** For screen readers, such as "BMI of the last year". */
  label: string;
  /** From left to right, with their dates below. */
  points: readonly HealthValue[];
  /** The unit of all points. */
  unit?: string | null;
}

/** The area in which the values are drawn. */
export interface Plot {
  width: number;
  height: number;
  /** The centre of the space for a value. */
  x(index: number): number;
  y(value: number): number;
  picked: number | null;
}

interface Props extends GraphProps {
  axis: Axis;
  /** All values as text, for screen readers. */
  words: string;
  /** The height at which a point is drawn, in the units of the axis. */
  heightOf: (point: HealthValue) => number;
  children: (plot: Plot) => ReactElement;
}

/** The labels grow with the text size up to this scale, because there is no more room. The bubble has no limit. */
const MAX_SCALE = 1.3;
const ROOM_BELOW = 27;
/** Width to height. With large letters a graph is higher. */
const RATIO = 1.66;

/** The lines and labels of a graph, and a bubble for the picked value. `children` draws the values. */
export function Graph({ label, points, unit, axis, words, heightOf, children }: Props) {
  const [{ width, height }, size] = useSize();
  const { picked, handlers, tap } = useSelectedPoint(points.length, width);
  const scale = Math.min(useTextScale(), MAX_SCALE);
  const slot = width / points.length;
  const plot: Plot = {
    width,
    height,
    x: (index) => (index + 0.5) * slot,
    y: (value) => height * (1 - value / axis.top),
    picked,
  };
  const chosen = picked === null ? undefined : points[picked];
  const value = chosen && formatValue({ ...chosen, unit });
  return (
    <View style={[styles.graph, { aspectRatio: RATIO / scale, paddingBottom: ROOM_BELOW * scale }]}>
      <Scale axis={axis} />
      <View
        {...size}
        {...(points.length > 0 && handlers)}
        accessible
        role="slider"
        aria-label={label}
        aria-valuemin={0}
        aria-valuemax={points.length}
        aria-valuenow={picked === null ? points.length : picked + 1}
        aria-valuetext={chosen ? [chosen.date, value].filter(Boolean).join(': ') : words}
        style={styles.plot}
      >
        <View style={styles.drawing}>
          <Svg width={width} height={height}>
            <Lines axis={axis} plot={plot} />
            {points.length > 0 && width > 0 && children(plot)}
          </Svg>
          {axisLabels(points, slot, scale).map(({ text, index, room }) => (
            <Text
              key={index}
              numberOfLines={1}
              maxFontSizeMultiplier={MAX_SCALE}
              style={[writing(), styles.mark, { width: room, left: plot.x(index) - room / 2 }]}
            >
              {text}
            </Text>
          ))}
          {points.every(({ point }) => point === null) && (
            <Text style={[italicText(), styles.instead, { backgroundColor: colour('page') }]}>{words}</Text>
          )}
          {chosen && picked !== null && (
            <Bubble x={plot.x(picked)} y={plot.y(heightOf(chosen))} within={width} title={chosen.date}>
              {value}
            </Bubble>
          )}
        </View>
        <View {...tap} />
      </View>
    </View>
  );
}

const writing = () => [smallText, { color: colour('hint') }];

/** The labels of the lines. Each has the height up to the next one. */
const Scale = ({ axis }: { axis: Axis }) => (
  <View aria-hidden style={styles.scale}>
    {linesOf(axis).map((value) => (
      <View key={value} style={[styles.step, { flexGrow: Math.min(axis.step, axis.top - value) }]}>
        <View style={styles.atLine}>
          <Text maxFontSizeMultiplier={MAX_SCALE} style={[writing(), styles.number]}>
            {shortNumber(value)}
          </Text>
        </View>
      </View>
    ))}
  </View>
);

function Lines({ axis, plot: { width, y } }: { axis: Axis; plot: Plot }) {
  const blue = colour('main');
  return linesOf(axis).map((value) => (
    <Line
      key={value}
      x2={width}
      y1={y(value)}
      y2={y(value)}
      stroke={value === 0 ? blue : faded(blue, 0.4)}
      strokeWidth={value === 0 ? 1 : 0.5}
    />
  ));
}

const styles = StyleSheet.create({
  graph: { flexDirection: 'row', width: '100%', gap: 8 },
  scale: { flexDirection: 'column-reverse' },
  step: { flexBasis: 0, justifyContent: 'flex-end' },
  // Centres the label on its line.
  atLine: { transform: [{ translateY: '50%' }] },
  number: { textAlign: 'right', fontVariant: ['tabular-nums'] },
  plot: { flex: 1, borderRadius: 10, outlineOffset: 4 },
  drawing: StyleSheet.absoluteFill,
  mark: { position: 'absolute', top: '100%', marginTop: 8, textAlign: 'center' },
  instead: { position: 'absolute', top: '35%', alignSelf: 'center', paddingHorizontal: 10 },
});
