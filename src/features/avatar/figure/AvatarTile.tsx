import { G } from 'react-native-svg';
import type { AvatarConfig } from '../../../clients/avatar/AvatarConfig';
import { trousers } from './clothes';
import { alone, entryFor } from './look';
import { BackHair, Drawing, Forearm, Head, Trunk, UpperArm, useTones } from './parts';
import { Painted } from './Shapes';

/** The visible section for each part of the look, 15 to 8 like a tile. Other parts show a portrait. */
const cuts: Readonly<Record<string, readonly [number, number, number, number]>> = {
  spectacles: [-60, -39, 120, 64],
  eyebrowColor: [-60, -39, 120, 64],
  facialHair: [-82.5, -12, 165, 88],
  shirt: [-135, 52, 270, 144],
  pants: [-82.5, 177, 165, 88],
};
/** As close as the largest hairstyle allows. */
const PORTRAIT = [-125, -84, 250, 133.3] as const;

interface Props {
  /** The look that the member would have with this choice. */
  look: AvatarConfig;
  /** The part that this page of the wizard sets. */
  part: string;
  height?: number;
}

/** The picture of one option: the member's own figure with it, or the clothes alone. */
export function AvatarTile({ look, part, height = 80 }: Props) {
  const tones = useTones(look);
  const isShirt = part === 'shirt';
  const parts = { look, tones: isShirt ? { ...tones, ...alone } : tones };
  const figure = (
    <>
      {!isShirt && <BackHair {...parts} />}
      <Trunk {...parts} />
      {[-1, 1].map((side) => (
        <G key={side} transform={`scale(${side} 1)`}>
          <UpperArm {...parts} name="rest" />
          <Forearm {...parts} name="rest" />
        </G>
      ))}
      {!isShirt && <Head {...parts} mood="base" />}
    </>
  );
  return (
    <Drawing tones={tones} cut={cuts[part] ?? PORTRAIT} height={height}>
      {part === 'pants' ? <Painted shapes={entryFor(trousers, look.pants)} tones={tones} /> : figure}
    </Drawing>
  );
}
