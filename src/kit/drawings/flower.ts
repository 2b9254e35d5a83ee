/** The shapes of the flower as path data. One element for many shapes draws faster than many elements. */
/** Two curves, from the centre and back. */
const PETAL: [number, number][] = [
  [0, -5.2],
  [4.6, -9.2],
  [4.6, -16.6],
  [0, -21.4],
  [-4.6, -16.6],
  [-4.6, -9.2],
  [0, -5.2],
];
export const EIGHTHS = [0, 45, 90, 135, 180, 225, 270, 315];

interface Place {
  x?: number;
  y?: number;
  scale?: number;
  /** In degrees, around the centre of the flower. */
  turn?: number;
}

const rounded = (value: number): number => Math.round(value * 100) / 100;

function place(px: number, py: number, { x = 0, y = 0, scale = 1, turn = 0 }: Place): [number, number] {
  const angle = (turn * Math.PI) / 180;
  const [sin, cos] = [Math.sin(angle), Math.cos(angle)];
  return [rounded(x + scale * (px * cos - py * sin)), rounded(y + scale * (px * sin + py * cos))];
}

export function petal(at: Place): string {
  const [start, ...curves] = PETAL.map(([x, y]) => place(x, y, at).join(' '));
  return `M${start}C${curves.join(' ')}Z`;
}

/** A dot at a distance above the centre. */
export function dot(radius: number, above: number, at: Place): string {
  const [x, y] = place(0, -above, at);
  const half = `a${radius} ${radius} 0 1 0`;
  return `M${rounded(x - radius)} ${y}${half} ${2 * radius} 0${half} ${-2 * radius} 0Z`;
}

/** Repeats a shape in each of the eight directions. */
export const eightTimes = (shape: (turn: number) => string): string => EIGHTHS.map(shape).join('');
