import { act, render, screen } from '@testing-library/react-native';
import { StyleSheet, Text } from 'react-native';
import appConfig from '../../config/editions/kelo/appconfig.json';
import { Config } from '../core/config/Config';
import { Variables } from '../core/Variables';
import { SkeletonRows } from './loading/SkeletonRows';
import { ViewSwitcher } from './ViewSwitcher';

beforeAll(() => {
  Variables.config = Config.fromMap(appConfig);
  jest.useFakeTimers({ doNotFake: ['queueMicrotask'] });
});
afterAll(() => jest.useRealTimers());

const later = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
function isSeen(view: ReturnType<typeof screen.queryByText>): boolean {
  if (!view) return true;
  const { opacity, display } = StyleSheet.flatten(view.props.style) ?? {};
  return opacity !== 0 && display !== 'none' && isSeen(view.parent);
}
const inSight = () =>
  screen
    .getAllByText(/./, { includeHiddenElements: true })
    .filter(isSeen)
    .map((text) => text.props.children);
const page = (key: string, isThere = true) => ({
  key,
  content: isThere ? <Text>{key}</Text> : <SkeletonRows text="Loading" />,
});

test('the old page stays until the new one has content or shows a skeleton', async () => {
  const show = (...views: ReturnType<typeof page>[]) => <ViewSwitcher views={views} chosen={views.at(-1)?.key ?? ''} />;
  const { rerender } = await render(show(page('home')));
  await rerender(show(page('home'), page('claims', false)));
  await later(300);
  expect(inSight()).toEqual(['home']);
  await rerender(show(page('home'), page('claims')));
  await later(0);
  expect(inSight()).toEqual(['claims']);

  await rerender(show(page('home')));
  expect(inSight()).toEqual(['home']);
  await later(1_000);
  await rerender(show(page('home'), page('benefits', false)));
  await later(450);
  expect(screen.getByLabelText('Loading')).toBeOnTheScreen();
  expect(inSight()).toEqual([]);
});
