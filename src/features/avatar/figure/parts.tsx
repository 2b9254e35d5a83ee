import { type ReactNode, useId } from 'react';
import Svg, { ClipPath, Defs, G, Path, Pattern } from 'react-native-svg';
import type { AvatarConfig } from '../../../clients/avatar/AvatarConfig';
import { dot, eightTimes, petal } from '../../../kit/drawings/flower';
import { necks, SIDES, shirts, TORSO, trousers } from './clothes';
import { beards, CLOSED, EYES, ears, SPECTACLES, skull, WISDOM } from './face';
import { backHairs, hairs } from './hair';
import { type ArmName, arms, between, hands, joints, limb, type Point } from './limbs';
import { entryFor, faceHairTones, genderOf, rims, type Tones, tonesOf } from './look';
import { faces } from './moods';
import { both, Painted } from './Shapes';

const SQUARE = 22;
const MIDDLE = { x: SQUARE / 2, y: SQUARE / 2 };
const PRINT = dot(1.1, 0, MIDDLE) + eightTimes((turn) => petal({ ...MIDDLE, turn, scale: 0.34 }));

/** "print" refers to the flower pattern of the shirt, which each drawing defines itself. */
export function useTones(look: AvatarConfig): Tones {
  const id = useId();
  return { ...tonesOf(look), print: `url(#${id})` };
}

interface DrawingProps {
  tones: Tones;
  /** The view box: left, top, width and height, from the point between the eyes. */
  cut: readonly [number, number, number, number];
  height: number;
  children: ReactNode;
}

export function Drawing({ tones, cut, height, children }: DrawingProps) {
  const [, , wide, high] = cut;
  return (
    <Svg aria-hidden width={(height * wide) / high} height={height} viewBox={cut.join(' ')}>
      <Defs>
        <Pattern id={tones.print?.slice(5, -1)} width={SQUARE} height={SQUARE} patternUnits="userSpaceOnUse">
          <Path d={PRINT} fill="#FFFFFF" fillOpacity={0.5} />
        </Pattern>
      </Defs>
      {children}
    </Svg>
  );
}

interface Props {
  look: AvatarConfig;
  tones: Tones;
}

export const BackHair = ({ look, tones }: Props) => <Painted shapes={entryFor(backHairs, look.hair)} tones={tones} />;

interface HeadProps extends Props {
  mood: string;
  isBlinking?: boolean;
}

export function Head({ look, tones, mood, isBlinking }: HeadProps) {
  const gender = genderOf(look);
  const face = entryFor(faces, mood);
  const beard = entryFor(beards, gender === 'male' ? look.facialHair : 'none');
  const brow = ([inner, outer]: readonly [number, number], side: number) =>
    `M${side * 8} ${inner}Q${side * 17} ${Math.min(inner, outer) - 4} ${side * 27} ${outer}`;
  const brows = brow(face.brows, -1) + brow(face.rightBrow ?? face.brows, 1);
  return (
    <>
      <Painted shapes={ears[gender]} tones={tones} />
      <Painted shapes={skull(gender)} tones={tones} />
      {look.hair.endsWith('grey') && <Painted shapes={WISDOM} tones={tones} />}
      {isBlinking ? <Painted shapes={CLOSED} tones={tones} /> : <Eyes look={look} tones={tones} mood={mood} />}
      <Painted
        shapes={{ [gender === 'male' ? 'hair 4.6' : 'hair 3.4']: brows }}
        tones={faceHairTones(look, look.eyebrowColor)}
      />
      <Painted shapes={beard} tones={{ ...tones, ...faceHairTones(look, look.facialHair) }} />
      <Painted shapes={face.mouth} tones={tones} />
      <Painted shapes={SPECTACLES} tones={entryFor(rims, look.spectacles)} />
      <Painted shapes={entryFor(hairs, look.hair)} tones={tones} />
    </>
  );
}

function Eyes({ look, tones, mood }: HeadProps) {
  const id = useId();
  const { gaze = [0, 0], lid = 1.5 } = entryFor(faces, mood);
  const [x, y] = gaze;
  const discs = (radius: number, dx = 0, dy = 0) =>
    [-17, 17].map((eye) => dot(radius, 0, { x: eye + x + dx, y: 1 + y + dy })).join('');
  const edge = `M8.5 1C11 ${lid - 9} 23 ${lid - 10} 26 1`;
  const lashes = genderOf(look) === 'female' ? 'M25 -1L30 -4.5' : '';
  const inside = {
    eyeWhite: EYES,
    iris: discs(7),
    night: discs(4.5),
    white: discs(2, -2, -2.5),
    skin: both(`${edge}V-12H8Z`),
  };
  return (
    <>
      <ClipPath id={id}>
        <Path d={EYES} />
      </ClipPath>
      <G clipPath={`url(#${id})`}>
        <Painted shapes={inside} tones={tones} />
      </G>
      <Painted shapes={{ 'night 2.6': both(edge + lashes) }} tones={tones} />
    </>
  );
}

/** Legs, neck and shirt. */
export function Trunk({ look, tones }: Props) {
  const gender = genderOf(look);
  const { tone, trim } = entryFor(shirts, look.shirt);
  return (
    <>
      <Painted shapes={entryFor(trousers, look.pants)} tones={tones} />
      <Painted shapes={necks[gender]} tones={tones} />
      <Painted shapes={{ [tone]: TORSO[gender], ...trim(gender), fold: SIDES[gender] }} tones={tones} />
    </>
  );
}

/** The width of a sleeve at shoulder, elbow and wrist. */
const SLEEVE = { female: [21, 19, 17], male: [25, 22, 19] } as const;
/** A bare arm is thinner by this much. */
const LESS = 5;

interface ArmProps extends Props {
  name: ArmName;
}

export function UpperArm({ look, tones, name }: ArmProps) {
  const gender = genderOf(look);
  const { tone, dim, isLong } = entryFor(shirts, look.shirt);
  const [shoulder, elbow] = joints(name, gender);
  const [top, middle] = SLEEVE[gender];
  const hem = between(shoulder, elbow, 0.55);
  const sleeve = isLong ? limb(shoulder, elbow, top, middle, true) : limb(shoulder, hem, top, top + 1);
  const trim = isLong ? { print: sleeve } : { [`${dim} ${top + 1} flat`]: line(between(shoulder, elbow, 0.48), hem) };
  const skin = limb(shoulder, elbow, top - LESS, middle - LESS, true);
  return <Painted shapes={{ skin, [tone]: sleeve, ...trim }} tones={tones} />;
}

export function Forearm({ look, tones, name }: ArmProps) {
  const gender = genderOf(look);
  const { tone, dim, isLong } = entryFor(shirts, look.shirt);
  const { hand, turn, isOver } = arms[name];
  const [, elbow, wrist] = joints(name, gender);
  const [, middle, end] = SLEEVE[gender];
  const [wide, narrow] = isLong ? [middle, end] : [middle - LESS, 12.5];
  const arm = limb(elbow, wrist, wide, narrow, !isLong);
  const cuff = { [`${dim} ${end + 1.5} flat`]: line(between(elbow, wrist, 0.88), wrist) };
  return (
    <>
      {isOver && <Painted shapes={{ [isLong ? dim : 'dim']: limb(elbow, wrist, wide, narrow + 3) }} tones={tones} />}
      <G transform={`translate(${wrist.join(' ')}) rotate(${turn})`}>
        <Painted shapes={hands[hand]} tones={tones} />
      </G>
      <Painted shapes={isLong ? { [tone]: arm, print: arm, ...cuff } : { skin: arm }} tones={tones} />
    </>
  );
}

const line = (from: Point, to: Point): string => `M${from.join(' ')}L${to.join(' ')}`;
