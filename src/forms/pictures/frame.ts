import type { PictureArea } from '../../core/platform/pictures';

interface Size {
  readonly width: number;
  readonly height: number;
}

export interface Corner {
  readonly x: 'left' | 'right';
  readonly y: 'top' | 'bottom';
}

/** The smallest frame, as a share of the picture. */
const SMALLEST = 0.1;

const between = (least: number, value: number, most: number): number => Math.max(least, Math.min(value, most));
const smallest = ({ width, height }: Size): number => SMALLEST * Math.min(width, height);

/** The whole picture, or for a circle the largest square in its middle. */
export function firstFrame({ width, height }: Size, isSquare: boolean): PictureArea {
  if (!isSquare) return { left: 0, top: 0, width, height };
  const side = Math.min(width, height);
  return { left: (width - side) / 2, top: (height - side) / 2, width: side, height: side };
}

export const moved = (frame: PictureArea, right: number, down: number, picture: Size): PictureArea => ({
  ...frame,
  left: between(0, frame.left + right, picture.width - frame.width),
  top: between(0, frame.top + down, picture.height - frame.height),
});

/** Drags one corner; the opposite one stays. */
export function pulled(
  frame: PictureArea,
  { x, y }: Corner,
  right: number,
  down: number,
  picture: Size,
  isSquare: boolean,
): PictureArea {
  const [farLeft, farTop] = [frame.left + frame.width, frame.top + frame.height];
  const room = {
    width: x === 'left' ? farLeft : picture.width - frame.left,
    height: y === 'top' ? farTop : picture.height - frame.top,
  };
  const least = smallest(picture);
  let width = between(least, frame.width + (x === 'left' ? -right : right), room.width);
  let height = between(least, frame.height + (y === 'top' ? -down : down), room.height);
  if (isSquare) width = height = Math.min(Math.max(width, height), room.width, room.height);
  return {
    left: x === 'left' ? farLeft - width : frame.left,
    top: y === 'top' ? farTop - height : frame.top,
    width,
    height,
  };
}

/** Scales the frame around its middle. */
export function scaled(frame: PictureArea, factor: number, picture: Size): PictureArea {
  const least = smallest(picture) / Math.min(frame.width, frame.height);
  const most = Math.min(picture.width / frame.width, picture.height / frame.height);
  const scale = between(least, factor, most);
  const [width, height] = [frame.width * scale, frame.height * scale];
  return moved({ ...frame, width, height }, (frame.width - width) / 2, (frame.height - height) / 2, picture);
}
