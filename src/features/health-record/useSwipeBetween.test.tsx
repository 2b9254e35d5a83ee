import { render, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { useSwipeBetween } from './useSwipeBetween';

const onChoose = jest.fn();
const Views = ({ active, ...how }: { active: string; isRound?: boolean }) => (
  <View testID="views" {...useSwipeBetween(['BMI', 'Blood Pressure', 'Glucose'], active, onChoose, how)} />
);

type Point = readonly [pageX: number, pageY: number];

/** Calls the touch handlers in the order in which the phone does. */
function swipe(from: Point, to: Point): void {
  const at = ([pageX, pageY]: Point) => ({ nativeEvent: { pageX, pageY } });
  const { props } = screen.getByTestId('views');
  props.onStartShouldSetResponderCapture(at(from));
  if (!props.onMoveShouldSetResponder(at(to))) return;
  props.onResponderGrant(at(to));
  props.onResponderRelease();
}

test.each([
  ['to the left opens the next view', 'BMI', [300, 400], [100, 410], ['Blood Pressure']],
  ['to the left goes from the last view to the first', 'Glucose', [300, 400], [100, 410], ['BMI']],
  ['to the right goes from the first view to the last', 'BMI', [100, 400], [300, 410], ['Glucose']],
  ['down the page scrolls', 'BMI', [300, 400], [200, 700], []],
  ['from the edge is left to the back gesture', 'BMI', [10, 400], [300, 400], []],
  ['of a few points is a tap', 'BMI', [300, 400], [280, 400], []],
] as const)('a swipe %s', async (_, active, from, to, chosen) => {
  onChoose.mockClear();
  await render(<Views active={active} />);
  swipe(from, to);
  expect(onChoose.mock.calls.flat()).toEqual(chosen);
});

test.each([
  ['Glucose', [300, 100]],
  ['BMI', [100, 300]],
] as const)('without wrapping, no swipe leads past %s', async (active, [from, to]) => {
  onChoose.mockClear();
  await render(<Views active={active} isRound={false} />);
  swipe([from, 400], [to, 400]);
  expect(onChoose).not.toHaveBeenCalled();
});
