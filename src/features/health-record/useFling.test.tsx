import { render, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { useFling } from './useFling';

const onChoose = jest.fn();
const Views = ({ active, ...how }: { active: string; isRound?: boolean }) => (
  <View testID="views" {...useFling(['BMI', 'Blood Pressure', 'Glucose'], active, onChoose, how)} />
);

type Point = readonly [pageX: number, pageY: number];

/** As the phone asks a view about a finger that goes from one point to another. */
function swipe(from: Point, to: Point): void {
  const at = ([pageX, pageY]: Point) => ({ nativeEvent: { pageX, pageY } });
  const { props } = screen.getByTestId('views');
  props.onStartShouldSetResponderCapture(at(from));
  if (!props.onMoveShouldSetResponder(at(to))) return;
  props.onResponderGrant(at(to));
  props.onResponderRelease();
}

test.each([
  ['to the left leads on', 'BMI', [300, 400], [100, 410], ['Blood Pressure']],
  ['to the left begins anew after the last', 'Glucose', [300, 400], [100, 410], ['BMI']],
  ['to the right leads back', 'BMI', [100, 400], [300, 410], ['Glucose']],
  ['down the page scrolls', 'BMI', [300, 400], [200, 700], []],
  ['from the edge leaves the page', 'BMI', [10, 400], [300, 400], []],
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
] as const)('where %s is an end, no swipe leads on', async (active, [from, to]) => {
  onChoose.mockClear();
  await render(<Views active={active} isRound={false} />);
  swipe([from, 400], [to, 400]);
  expect(onChoose).not.toHaveBeenCalled();
});
