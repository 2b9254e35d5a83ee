import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { AvatarConfig } from '../../clients/avatar/AvatarConfig';
import { colour } from '../../core/style';
import { Rosette } from '../../kit/drawings/Rosette';
import { faded } from '../../kit/theme/colour';
import { useSize } from '../../kit/useSize';
import { AvatarFigure } from './figure/AvatarFigure';

const MAX_HEIGHT = 420;
/** On a shorter screen the page scrolls, so that the figure stays recognisable. */
const MIN_HEIGHT = 120;

interface Props {
  look: AvatarConfig;
  mood?: string;
  /** The page's colour. Without it, browsers redraw the animated figure with a second flower over the first. */
  background: string;
  /** Drawn above the figure. */
  header?: ReactNode;
  /** Drawn below the figure. */
  children?: ReactNode;
}

/** The figure in front of a flower, as tall as the page allows. */
export function AvatarStage({ look, mood, background, header, children }: Props) {
  const [room, sized] = useSize();
  const height = Math.min(room.height, MAX_HEIGHT);
  return (
    <View style={styles.stage}>
      {header && <View style={styles.header}>{header}</View>}
      <View {...sized} style={[styles.room, { backgroundColor: background, borderColor: colour('line') }]}>
        <View style={styles.middle}>
          <Rosette size={height} color={faded(colour('main'), 0.07)} petalColor={faded(colour('highlight'), 0.25)} />
        </View>
        <View style={[styles.middle, styles.standing]}>
          <AvatarFigure look={look} mood={mood} height={height} />
        </View>
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  stage: { flexGrow: 1 },
  header: { flexDirection: 'row', justifyContent: 'flex-end', paddingHorizontal: 20 },
  // She stands behind the line.
  room: { flexGrow: 1, minHeight: MIN_HEIGHT, borderBottomWidth: 1, overflow: 'hidden' },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  standing: { justifyContent: 'flex-end' },
});
