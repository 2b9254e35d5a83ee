import { useId } from 'react';
import { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';
import { type HealthValue, leadingNumber } from '../../../core/HealthValue';
import { axisFor } from './axis';
import { describeGraph } from './describeGraph';
import { Graph, type GraphProps, type Plot } from './Graph';
import { GrowAnimation } from './GrowAnimation';

/** The lowest bar, so that a 0 can be seen too. */
const MIN_HEIGHT = 2;
/** More bars could not be told apart on a phone. */
const MAX_BARS = 60;

const numberOf = (point: HealthValue): number => leadingNumber(point) ?? 0;

const heightOf = (point: HealthValue): number =>
  leadingNumber(point) === null ? 0 : Math.max(numberOf(point), MIN_HEIGHT);

const highest = (points: readonly HealthValue[]): HealthValue =>
  points.reduce((most, point) => (numberOf(point) > numberOf(most) ? point : most));

/** If there are too many values, several share a bar, which shows the highest. */
function shownOf(points: readonly HealthValue[]): readonly HealthValue[] {
  if (points.length <= MAX_BARS) return points;
  const start = (bar: number) => Math.floor((bar * points.length) / MAX_BARS);
  return Array.from({ length: MAX_BARS }, (_, bar) => highest(points.slice(start(bar), start(bar + 1))));
}

export function SimpleBarGraph({ points, ...props }: GraphProps) {
  const shown = shownOf(points);
  return (
    <Graph
      {...props}
      points={shown}
      words={describeGraph(points, props.unit)}
      axis={axisFor(Math.max(0, ...shown.map(numberOf)))}
      heightOf={heightOf}
    >
      {(plot) => <Bars heights={shown.map(heightOf)} plot={plot} />}
    </Graph>
  );
}

function Bars({ heights, plot: { width, height, x, y, picked } }: { heights: number[]; plot: Plot }) {
  const gradient = useId();
  const bar = Math.min((17 / 400) * width, (width / heights.length) * 0.75);
  return (
    <>
      <Defs>
        <LinearGradient id={gradient} x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor="#28B6BD" />
          <Stop offset="0.5" stopColor="#177DAD" />
          <Stop offset="1" stopColor="#003087" />
        </LinearGradient>
      </Defs>
      <GrowAnimation height={height}>
        {heights.map((value, index) => (
          <Rect
            // biome-ignore lint/suspicious/noArrayIndexKey: values are identified by their index
            key={index}
            x={x(index) - bar / 2}
            y={y(value)}
            width={bar}
            height={height - y(value)}
            rx={Math.min(9, bar / 2)}
            fill={`url(#${gradient})`}
            opacity={picked === null || picked === index ? 1 : 0.35}
          />
        ))}
      </GrowAnimation>
    </>
  );
}
