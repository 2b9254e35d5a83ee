import { useId } from 'react';
import Svg, { Circle, ClipPath, Defs, G, Path } from 'react-native-svg';
import { NO_SCORE } from '../../../kit/health/HealthScore';
import { useAnimatedNumber } from '../../../kit/health/useAnimatedNumber';

const HEART =
  'M120 206C60 150 4 118 4 62C4 28 30 4 62 4C88 4 108 18 120 42C132 18 152 4 178 4C210 4 236 28 236 62C236 118 180 150 120 206Z';
const HEIGHT = 206;

/** The share of the heart that a score fills, in steps of five. An invalid score leaves the heart empty. */
export const filledShareOf = (score: number | null): number =>
  score === null || score < 0 || score > 100 ? 0 : (Math.floor(score / 5) * 5) / 100;

/** An SVG path for water with its surface at `top`. */
const wave = (top: number, swell: number): string => `M0 ${top}q60 ${-swell} 120 0t120 0V${HEIGHT}H0Z`;

/** Shows the health score as a heart that fills up. */
export function HeartAnimation({ score }: { score: number | null }) {
  const heart = useId();
  const top = HEIGHT * (1 - useAnimatedNumber(0, filledShareOf(score), { delay: 0 }));
  return (
    <Svg
      viewBox="0 0 240 210"
      width="100%"
      height={150}
      role="img"
      aria-label={score === null ? NO_SCORE : `Health score ${score} of 100`}
    >
      <Defs>
        <ClipPath id={heart}>
          <Path d={HEART} />
        </ClipPath>
      </Defs>
      <Path d={HEART} fill="#F6D9D4" />
      <G clipPath={`url(#${heart})`}>
        <Path d={wave(top, 18)} fill="#D9533C" />
        <Path d={wave(top + 22, -18)} fill="#C7412B" />
      </G>
      <Circle cx={84} cy={92} r={9} fill="#FFFFFF" />
      <Circle cx={156} cy={92} r={9} fill="#FFFFFF" />
      <Path d="M94 122q26 26 52 0" fill="none" stroke="#FFFFFF" strokeWidth={8} strokeLinecap="round" />
    </Svg>
  );
}
