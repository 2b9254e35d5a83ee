import { firstFrame, moved, pulled, scaled } from './frame';

const picture = { width: 300, height: 200 };
const frame = { left: 100, top: 50, width: 100, height: 100 };
const box = ({ left, top, width, height }: typeof frame) => [left, top, width, height];

test.each([
  ['a rectangle starts as the whole picture', firstFrame(picture, false), [0, 0, 300, 200]],
  ['a circle starts in the middle', firstFrame(picture, true), [50, 0, 200, 200]],
  ['the frame stops at the edge', moved(frame, -500, 30, picture), [0, 80, 100, 100]],
  [
    'dragging a corner keeps the opposite one in place',
    pulled(frame, { x: 'left', y: 'top' }, -20, 10, picture, false),
    [80, 60, 120, 90],
  ],
  [
    'a circle stays round, up to the nearest edge',
    pulled(frame, { x: 'right', y: 'bottom' }, 500, 0, picture, true),
    [100, 50, 150, 150],
  ],
  [
    'the frame keeps a minimum size',
    pulled(frame, { x: 'right', y: 'bottom' }, -500, -500, picture, false),
    [100, 50, 20, 20],
  ],
  ['scaling keeps the middle and stays inside the picture', scaled(frame, 9, picture), [50, 0, 200, 200]],
])('%s', (_, changed, expected) => {
  expect(box(changed)).toEqual(expected);
});
