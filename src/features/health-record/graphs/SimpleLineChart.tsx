import { useId } from 'react';
import { Circle, Defs, Line, LinearGradient, Path, Stop } from 'react-native-svg';
import { type HealthValue, leadingNumber } from '../../../core/HealthValue';
import { describeGraph } from './describeGraph';
import { Graph, type GraphProps, type Plot } from './Graph';
import { GrowAnimation } from './GrowAnimation';

/** Health scores end at 100. The axis is a little higher, so that the line of 100 can be seen. */
const AXIS = { top: 110, step: 25 };
/** The score of the population. */
const POPULATION = 65;

const OWN = '#003087';
const OTHERS = '#28B6BD';

const scoreIn = (point: HealthValue): number => leadingNumber(point) ?? 0;

/** The member's health score over a period, beside that of the population. */
export const SimpleLineChart = ({ label, points }: Omit<GraphProps, 'unit'>) => (
  <Graph
    label={`${label}; the population has ${POPULATION}`}
    points={points}
    words={describeGraph(points)}
    axis={AXIS}
    heightOf={scoreIn}
  >
    {(plot) => <Lines points={points} plot={plot} />}
  </Graph>
);

function Lines({ points, plot: { width, height, x, y, picked } }: { points: readonly HealthValue[]; plot: Plot }) {
  const gradient = useId();
  // A month without a score is left out of the line.
  const dots = points.flatMap((point, index) =>
    leadingNumber(point) === null ? [] : { index, cx: x(index), cy: y(scoreIn(point)) },
  );
  const line = dots.map(({ cx, cy }, index) => `${index === 0 ? 'M' : 'L'}${cx} ${cy}`).join('');
  const hasDots = width / points.length > 8;
  return (
    <>
      <Defs>
        <LinearGradient id={gradient} x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor={OWN} stopOpacity={0.3} />
          <Stop offset="1" stopColor={OWN} stopOpacity={0} />
        </LinearGradient>
      </Defs>
      <GrowAnimation height={height}>
        <Line x2={width} y1={y(POPULATION)} y2={y(POPULATION)} stroke={OTHERS} strokeWidth={2} strokeDasharray="6 4" />
        {dots.length > 1 && <Path d={`${line}V${height}H${dots[0]?.cx}Z`} fill={`url(#${gradient})`} />}
        <Path d={line} fill="none" stroke={OWN} strokeWidth={2} strokeLinejoin="round" />
        {dots.map(
          ({ index, ...middle }) =>
            (hasDots || index === picked) && <Circle key={index} {...middle} r={index === picked ? 5 : 3} fill={OWN} />,
        )}
      </GrowAnimation>
    </>
  );
}
