import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { AvatarConfig } from '../../clients/avatar/AvatarConfig';
import { getColor } from '../../core/style';
import { Rosette } from '../../kit/drawings/Rosette';
import { Loader } from '../../kit/health/Loader';
import { faded } from '../../kit/theme/colour';
import { AvatarFigure } from './figure/AvatarFigure';

const HEIGHT = 420;
/** What else has to be in sight at once: the home's bars, the title above and the choices below. */
const AROUND = 480;

interface Props {
  /** Null while it is on its way: the figure finds its place kept, and what stands below does not move. */
  look: AvatarConfig | null;
  mood?: string;
  /** Above the figure: what can be done with it. */
  header?: ReactNode;
  /** Under it: what it has to say, or the choices. */
  children?: ReactNode;
}

/** The figure before a flower, with a line over it and one under it. */
export function AvatarStage({ look, mood, header, children }: Props) {
  const height = Math.min(HEIGHT, Math.max(useWindowDimensions().height - AROUND, HEIGHT / 2));
  return (
    <View style={styles.stage}>
      <View style={styles.header}>{header}</View>
      <View style={[styles.figure, { height }]}>
        <View style={styles.flower}>
          <Rosette
            size={height}
            color={faded(getColor('App', 'color1'), 0.07)}
            petalColor={faded(getColor('App', 'color3'), 0.25)}
          />
        </View>
        {look ? <AvatarFigure look={look} mood={mood} height={height} /> : <Loader />}
      </View>
      {look ? children : <View style={styles.awaited} />}
    </View>
  );
}

const styles = StyleSheet.create({
  stage: { borderRadius: 14, overflow: 'hidden' },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', minHeight: 50, padding: 10 },
  figure: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  awaited: { height: 150 },
  flower: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
