import { useState } from 'react';
import { Image, type KeyDownEvent, type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import type { PictureArea, PictureFile } from '../../core/platform/pictures';
import { useDrag } from '../../kit/useDrag';
import { type Corner, moved, pulled } from './frame';

interface Props {
  picture: PictureFile;
  frame: PictureArea;
  isCircle: boolean;
  onChange: (frame: PictureArea) => void;
}

/** How near to a corner a touch must begin to resize the frame. */
const REACH = 32;
const STEP = 0.02;

const steps: Readonly<Record<string, readonly [number, number]>> = {
  ArrowLeft: [-STEP, 0],
  ArrowRight: [STEP, 0],
  ArrowUp: [0, -STEP],
  ArrowDown: [0, STEP],
};

/** The corner near a touch; null if there is none. */
function cornerAt({ left, top, width, height }: PictureArea, x: number, y: number, reach: number): Corner | null {
  const nearest: Corner = { x: x < left + width / 2 ? 'left' : 'right', y: y < top + height / 2 ? 'top' : 'bottom' };
  const right = x - (nearest.x === 'left' ? left : left + width);
  const down = y - (nearest.y === 'top' ? top : top + height);
  return Math.hypot(right, down) < reach ? nearest : null;
}

/** The outline of the part to keep. */
function outlines({ left, top, width, height }: PictureArea, isCircle: boolean): string {
  if (!isCircle) return `M${left} ${top}h${width}v${height}h${-width}Z`;
  const radius = width / 2;
  const half = `a${radius} ${radius} 0 0 1`;
  return `M${left} ${top + radius}${half} ${width} 0${half} ${-width} 0Z`;
}

/** Marks the corners that can be dragged, which a circle alone would not show. */
function corners({ left, top, width, height }: PictureArea, arm: number): string {
  const [right, bottom] = [left + width, top + height];
  return [
    `M${left} ${top + arm}v${-arm}h${arm}`,
    `M${right - arm} ${top}h${arm}v${arm}`,
    `M${right} ${bottom - arm}v${arm}h${-arm}`,
    `M${left + arm} ${bottom}h${-arm}v${-arm}`,
  ].join('');
}

/** A picture with a crop frame. Dragging moves the frame; dragging a corner resizes it. */
export function CropFrame({ picture, frame, isCircle, onChange }: Props) {
  const [room, setRoom] = useState({ width: 0, height: 0 });
  const scale = Math.min(room.width / picture.width, room.height / picture.height);
  const size = { width: picture.width * scale, height: picture.height * scale };

  const { drag, tap } = useDrag({
    isFree: true,
    hold: (x, y) => ({ frame, corner: cornerAt(frame, x / scale, y / scale, REACH / scale) }),
    follow: ({ frame: start, corner }, across, along) => {
      const [right, down] = [across / scale, along / scale];
      onChange(corner ? pulled(start, corner, right, down, picture, isCircle) : moved(start, right, down, picture));
    },
  });
  const step = (event: KeyDownEvent) => {
    const [right, down] = steps[event.nativeEvent.key] ?? [];
    if (right === undefined || down === undefined) return;
    event.preventDefault();
    onChange(moved(frame, right * picture.width, down * picture.height, picture));
  };
  return (
    <View style={styles.room} onLayout={({ nativeEvent: { layout } }: LayoutChangeEvent) => setRoom(layout)}>
      {scale > 0 && (
        <View
          tabIndex={0}
          role="group"
          aria-label="The part of the picture to keep. Arrow keys move it"
          onKeyDown={step}
          {...drag}
          style={size}
        >
          <Image aria-hidden source={{ uri: picture.uri }} style={[size, styles.drawing]} />
          <Svg {...size} viewBox={`0 0 ${picture.width} ${picture.height}`} style={[styles.drawing, styles.marks]}>
            <Path
              d={`M0 0H${picture.width}V${picture.height}H0Z${outlines(frame, isCircle)}`}
              fillRule="evenodd"
              fill="#000000"
              fillOpacity={0.6}
            />
            <Path d={outlines(frame, isCircle)} fill="none" stroke="#FFFFFF" strokeWidth={2 / scale} />
            <Path d={corners(frame, 20 / scale)} fill="none" stroke="#FFFFFF" strokeWidth={6 / scale} />
          </Svg>
          <View {...tap} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  room: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  drawing: { position: 'absolute' },
  // At the edge of the picture, half of a mark lies outside.
  marks: { overflow: 'visible' },
});
