import { act, renderHook } from '@testing-library/react-native';
import { type EffectCallback, useEffect as mockUseEffect } from 'react';
import { getConfig, type RequestSpec } from '../../clients/avatar/avatar';
import { useAvatar } from './useAvatar';

jest.mock('../../clients/avatar/avatar');
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useFocusEffect: (effect: EffectCallback) => mockUseEffect(effect, [effect]),
}));

test('asks again, with longer and longer pauses, until the back end has an answer', async () => {
  jest.useFakeTimers();
  jest.mocked(getConfig).mockResolvedValue(null);
  const spec = {} as RequestSpec;
  await renderHook(() => useAvatar(spec));
  for (const seconds of [5, 10, 20]) await act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
  expect(getConfig).toHaveBeenCalledTimes(4);
});
